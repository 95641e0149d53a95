import { Avatar, Button } from "@mantine/core";
import { IconWallet } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useMemo } from "react";
import type { ReadingState } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import { Failed, unreadText } from "@/framework/elements/api/calls/failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { renewChoice } from "@/framework/elements/api/fields/field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { type ListEntry, ListInput } from "@/framework/elements/api/fields/list-input";
import { useField } from "@/framework/elements/api/fields/use-field";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { canOpen } from "@/framework/elements/api/links/offered";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type Payee, payeeAccount, withAddress } from "@/records/payees";
import { nls as form } from "@/resources/nls/form";
import styles from "./target-select.module.css";
import type { Target } from "./targets";
import { nls } from "./texts";

interface Props extends Omit<FieldProps<Target | null>, "label"> {
  label?: string;
  targets: ReadingState<readonly Target[]>;
}

/** Text for a list without entries, with a button for users who may add a beneficiary. */
function NoMatch({ children, help }: { children: string; help?: ReactNode }) {
  const dashboard = useDashboard();
  return (
    <>
      {children}
      {!dashboard.viewsOnly && canOpen("bank-account-payee") && (
        // Keeps the list from closing before the click.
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

/** The picture of a payee. Own accounts have an icon, as there are no initials. */
const TargetPicture = ({ label, picture, way }: Target) =>
  way === "self" ? (
    <Avatar size="sm" aria-hidden>
      <IconWallet size={16} />
    </Avatar>
  ) : (
    <Portrait name={label} picture={picture} />
  );

/** The email address or mobile number of a payee. It's only read once the payee is chosen. */
const Address = observer(({ payee }: { payee: Payee }) => payeeAccount(useReading(() => withAddress(payee)).value ?? payee) ?? "\u00a0");

const toEntry = (target: Target): Target & ListEntry => ({
  ...target,
  words: `${target.label} ${target.about}`,
  group: target.way === "self" ? nls.ownAccounts : nls.beneficiaries,
});

const Choice = (target: Target) => (
  <span className={styles.option}>
    <TargetPicture {...target} />
    <span>{target.label}</span>
    <span className={styles.about}>{target.about}</span>
  </span>
);

/** The choice of who is paid. Payees can be searched by name, account or bank. If the search finds none, `help` is shown there, too. */
export const TargetSelect = observer(({ targets, label = nls.transferTo, ...props }: Props) => {
  const list = targets.value;
  const isGone = (target: Target | null) => !!list && !targets.failed && list.every(({ value }) => value !== target?.value);
  const { value, change, control } = useField<Target | null>(
    { ...props, label },
    { missing: form.missingChoice, rule: (target) => isGone(target) && form.missingChoice },
  );
  const chosen = value && !isGone(value) ? value : null;
  useReportLoading(!!value && !list && !targets.failed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that was sent back contains the payee as it was then, so it's updated whenever the list has been read
  useLayoutEffect(() => {
    const now = list?.find((target) => target.value === value?.value);
    if (now) renewChoice(props, now);
  }, [list]);
  const entries = useMemo(() => (list ?? []).map(toEntry), [list]);
  return (
    <div>
      <ListInput
        {...control}
        description={
          chosen?.way === "peerToPeer" ? <Address key={chosen.value} payee={chosen.payee!} /> : (chosen?.about ?? props.help ?? "\u00a0")
        }
        entries={entries}
        chosen={entries.find(({ value }) => value === chosen?.value) ?? chosen ?? undefined}
        onChoose={(target) => change(target)}
        onClear={() => change(null)}
        searched
        none={
          list?.length || (list && !targets.failed) ? (
            <NoMatch help={props.help}>{list.length ? form.options.noMatch : nls.noPayee}</NoMatch>
          ) : (
            unreadText(targets)
          )
        }
        draw={Choice}
        placeholder={form.options.choose}
        loading={!list && !targets.failed}
        leftSection={chosen && <TargetPicture {...chosen} />}
        leftSectionWidth={chosen ? "3rem" : undefined}
      />
      {targets.failed && <Failed ofField onRetry={targets.retry} isLate={targets.late} />}
    </div>
  );
});
