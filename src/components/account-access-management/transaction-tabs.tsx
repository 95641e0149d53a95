/*
 * Shows a tab for each type of account in the set-up and, in it, the accounts with their
 * transactions. The caller owns the chosen tab, while the ticks come from the accounts themselves,
 * so nothing is stored here.
 */
import { observer } from "mobx-react-lite";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { TaskMapping } from "@/framework/elements/api/fields/task-mapping";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { AccessAccountType, AccessSubject } from "@/records/account-access";
import { nls } from "./access-management.texts";
import { columns, columnsInFull } from "./account-columns";
import type { SetUp } from "./set-up";

interface Props {
  setUp: SetUp;
  /** The chosen tab. */
  tab: Pick<BindingProps<AccessAccountType>, "onChange"> & { value: AccessAccountType | (() => AccessAccountType) };
  /**
   * Adds the hint about accounts that aren't chosen and the label for mapping all accounts, and
   * shows full account numbers for types other than CSA.
   */
  editable?: boolean;
}

export const headingOf = ({ relatedPartyId }: AccessSubject): string =>
  relatedPartyId ? nls.fieldname.linkedTransMapping : nls.fieldname.transMapping;

/** The transactions that are allowed on each account, by type of account. */
export const TransactionTabs = observer(({ setUp: { subject, types }, tab, editable }: Props) => (
  <NavBar label={nls.headers.transTabs} options={types.map(({ type: id }) => ({ id, label: nls.navLabels[id] }))} {...tab}>
    {(current) => {
      // `tab` must name a type of this set-up, or nothing is found here. `chosen` has to hold the
      // same objects as `accounts`, because `includes` compares by identity. With five accounts of
      // which three are chosen, the hint appears if editable and two rows are fixed.
      const { type, accounts, chosen } = types.find(({ type }) => type === current)!;
      return (
        <>
          {editable && chosen.length < accounts.length && <p>{nls.headers.onlyChosen}</p>}
          <TaskMapping
            label={nls.lists[type]}
            rows={accounts}
            columns={editable && type !== "CSA" ? columnsInFull : columns}
            empty={nls.headers.noAccountsAvailable}
            tasks={({ groups }) => groups}
            ticks={({ ticks }) => ticks}
            fixed={(account) => !chosen.includes(account)}
            mapAll={editable ? nls.headings.mapAllTransactionToAllAccnts : undefined}
            mapRow={nls.headings.mapAllTransactions}
            allMapped={subject.relatedPartyId && nls.headings.mapAllTransactions}
          />
        </>
      );
    }}
  </NavBar>
));
