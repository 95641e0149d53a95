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
  /** The bank's unit that keeps the party, where that isn't the administrator's own. */
  unit?: string;
  /** What a new user of the party is to be: the bank may have notes on it for its staff. */
  userType?: string;
  /** The form only looks something up: it finds the party that was entered by itself. */
  finds?: boolean;
}

/**
 * The party that an administrator works on, found by its id or its name: `<PartyInput {...field(vm, "party")} />`. It comes with its
 * addresses and contact points.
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
    if (document.activeElement === document.body) group.current?.querySelector<HTMLElement>("input, button")?.focus(); // what was pressed is gone
  }, [value]);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a legend would say what the labels do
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
          // Another choice in the form may have taken this field away, and what was asked for with it.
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
