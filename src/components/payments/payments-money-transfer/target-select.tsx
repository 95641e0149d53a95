import { Avatar, Button, Select } from "@mantine/core";
import { IconWallet } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { holds } from "@/base-models/holds";
import { useDashboard } from "@/framework/component";
import { Failed } from "@/framework/elements/api/calls/failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { firstOptions, searchedFor } from "@/framework/elements/api/fields/long-list";
import { useField } from "@/framework/elements/api/fields/use-field";
import { isOffered } from "@/framework/elements/api/links/offered";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type Payee, payeeAccount, withAddress } from "@/records/payees";
import { nls as form } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./target-select.module.css";
import type { Target } from "./targets";
import { nls } from "./texts";

interface Props extends Omit<FieldProps<Target | null>, "label"> {
  label?: string;
  targets: Pick<Reading<readonly Target[]>, "value" | "failed" | "retry">;
}

/** Leads on to a new beneficiary, for whoever may add one. */
function NoMatch({ children, help }: { children: string; help?: ReactNode }) {
  const dashboard = useDashboard();
  return (
    <>
      {children}
      {!dashboard.viewsOnly && isOffered("bank-account-payee") && (
        // The list would close before the button is pressed.
        <Button
          variant="subtle"
          size="compact-md"
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => dashboard.loadComponent("bank-account-payee")}
        >
          {nls.addPayee}
        </Button>
      )}
      {help && <div>{help}</div>}
    </>
  );
}

/** An own account has a number, which has no initials. */
const TargetPicture = ({ label, picture, way }: Target) =>
  way === "self" ? (
    <Avatar size="sm" aria-hidden>
      <IconWallet size={16} />
    </Avatar>
  ) : (
    <Portrait name={label} picture={picture} />
  );

/** An e-mail address or mobile number, which is asked for only once somebody is to be paid there. */
const Address = observer(({ payee }: { payee: Payee }) => payeeAccount(useReading(() => withAddress(payee)).value ?? payee) ?? "\u00a0");

/** The choice of whom to pay, found by name, account or bank. Its help is also said to whoever looks for somebody that isn't there. */
export const TargetSelect = observer(({ targets, label = nls.transferTo, ...props }: Props) => {
  const { value: chosen, change, control } = useField<Target | null>({ ...props, label }, { missing: form.missingChoice });
  const list = targets.value;
  const data = useMemo(() => {
    const groups = [
      { group: nls.beneficiaries, items: (list ?? []).filter(({ way }) => way !== "self") },
      { group: nls.ownAccounts, items: (list ?? []).filter(({ way }) => way === "self") },
    ];
    return groups.filter(({ items }) => items.length);
  }, [list]);
  const byValue = useMemo(() => new Map(list?.map((target) => [target.value, target])), [list]);
  return (
    <div>
      <Select
        {...control}
        description={
          chosen?.way === "peerToPeer" ? <Address key={chosen.value} payee={chosen.payee!} /> : (chosen?.about ?? props.help ?? "\u00a0")
        }
        data={data}
        value={chosen?.value ?? null}
        onChange={(value) => change(byValue.get(value ?? "") ?? null)}
        placeholder={form.options.choose}
        loading={!list && !targets.failed}
        {...searchedFor(list ?? [], chosen, (target) => change(target ?? null))}
        searchable
        filter={({ search, options }) => {
          const words = search.split(/\s+/);
          const fits = ({ value }: { value: string }) => {
            const { label, about } = byValue.get(value)!;
            return words.every((word) => holds(`${label} ${about}`, word));
          };
          return firstOptions(options.flatMap((option) => ("items" in option ? [{ ...option, items: option.items.filter(fits) }] : [])));
        }}
        allowDeselect={false}
        clearable
        clearButtonProps={{ "aria-label": generic.common.clear }}
        nothingFoundMessage={
          list ? <NoMatch help={props.help}>{list.length ? form.options.noMatch : nls.noPayee}</NoMatch> : form.options.loading
        }
        maxDropdownHeight="22rem"
        leftSection={chosen && <TargetPicture {...chosen} />}
        leftSectionWidth={chosen ? "3rem" : undefined}
        renderOption={({ option }) => {
          const target = byValue.get(option.value);
          if (!target) return option.label;
          const { label, about } = target;
          return (
            <span className={styles.option}>
              <TargetPicture {...target} />
              <span>{label}</span>
              <span className={styles.about}>{about}</span>
            </span>
          );
        }}
      />
      {targets.failed && <Failed ofField onRetry={targets.retry} />}
    </div>
  );
});
