import { Button, Input } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { configuration } from "@/base-models/constants/constants";
import { Partial } from "@/framework/plugins/partial";
import { fetchParties, fetchParty, type Party } from "@/records/parties";
import { nls } from "@/resources/nls/party-validate";
import { ReadOnly } from "../display/read-only";
import { field } from "../fields/field";
import { type FieldProps, fieldValue } from "../fields/field-state";
import { TextField } from "../fields/text-field";
import { useField } from "../fields/use-field";
import { isPlaceName } from "../places/place-name";
import { PartySearch } from "./party-search";
import styles from "./party-search.module.css";

interface Props extends Omit<FieldProps<Party | null>, "label"> {
  label?: string;
  /** The bank's business unit to which the party belongs, if it isn't the administrator's own. */
  unit?: string;
  /** The type of user that is being created for the party. Shows the bank's notes on it to its staff, if there are any. */
  userType?: string;
  /** True if the form only looks something up. Sending it then also fetches the party that was entered. */
  finds?: boolean;
}

/**
 * The party that an administrator works on, found by its ID or name: `<PartyInput {...field(vm, "party")} />`. The value includes the
 * party's addresses and contact points.
 */
export const PartyInput = observer(({ unit, userType, finds, label = nls.validateParty, ...props }: Props) => {
  const [wanted] = useState(() => observable({ id: "", name: "" }));
  const isEntered = () => !fieldValue(props) && !!(wanted.id || wanted.name);
  const fetch = useRef<() => Promise<void>>(null);
  const find = async () => {
    await fetch.current?.();
    return !isEntered();
  };
  const { value, change, control } = useField<Party | null>(
    { ...props, label },
    { missing: nls.noDescription, entry: () => isEntered() && nls.notFetched, finish: finds ? find : undefined },
  );
  const fixed = props.disabled || props.readOnly;
  const clear = () => {
    Object.assign(wanted, { id: "", name: "" });
    change(null);
  };
  const group = useRef<HTMLDivElement>(null);
  const last = useRef(value);
  useEffect(() => {
    if (last.current === value) return;
    last.current = value;
    // The button that was pressed has disappeared. So the focus moves to the next control.
    if (document.activeElement === document.body) group.current?.querySelector<HTMLElement>("input, button")?.focus();
  }, [value]);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a legend would repeat the labels
    <div ref={group} role="group" id={control.id} className={styles.party} aria-label={label}>
      {value || fixed ? (
        <div className={styles.fields}>
          <ReadOnly label={nls.corporateid} value={value?.id} />
          <ReadOnly label={nls.corporatename} value={value?.personalDetails.fullName} />
          {!fixed && (
            <Button variant="subtle" size="md" className={styles.submit} onClick={clear}>
              {nls.clear}
            </Button>
          )}
        </div>
      ) : (
        <PartySearch
          alone
          press={fetch}
          submit={nls.fetch}
          search={() => (wanted.id || wanted.name ? fetchParties(wanted.id.trim(), wanted.name.trim(), unit) : nls.noDescription)}
          // Another choice in the form may have removed this field in the meantime. The response is then ignored.
          onChoose={({ id }) =>
            group.current &&
            readForEntry(
              () => !!group.current,
              () => fetchParty(id.value, unit),
              change,
            )
          }
        >
          <TextField label={nls.corporateid} rule={(id) => !/^\w+$/.test(id.trim()) && nls.validatePartyId} {...field(wanted, "id")} />
          <TextField label={nls.corporatename} rule={(name) => !isPlaceName(name) && nls.validatePartyName} {...field(wanted, "name")} />
        </PartySearch>
      )}
      {control.error && !(finds && isEntered()) && (
        <Input.Error size="md" role="alert">
          {control.error}
        </Input.Error>
      )}
      {userType && configuration.userSegment === "ADMIN" && <Partial name="party-validate/notes" userType={userType} />}
    </div>
  );
});
