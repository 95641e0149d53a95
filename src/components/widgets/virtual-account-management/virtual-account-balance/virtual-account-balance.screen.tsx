/*
 * Lists real accounts or multi-currency groups, whichever kind is selected, in one table. Both
 * kinds are mapped to the same Holder shape, so the table, the row details and the balance dialog
 * need few distinctions between them. Balances arrive with the list and are kept in the holder,
 * whereas linked structures and virtual accounts take further requests when a row's details are
 * rendered.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { fetchRealAccounts } from "@/components/virtual-account/accounts";
import { nls as groups } from "@/components/virtual-account/virtual-multi-currency-account-search.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { fetchLinkedStructures, fetchMappedTo, fetchVirtualMultiCurrencyAccounts } from "../model";
import { nls } from "./texts";
import styles from "./virtual-account-balance.module.css";

const { header, labels, dropDownOptions } = nls;

/** A real account, or a group of them under one virtual number. */
interface Holder {
  /**
   * The identifier sent in requests. For a real account it can differ from shown, such as
   * 100300009001 against xxxxxxxx9001, so the two mustn't be swapped. For a group they're equal.
   */
  number: string;
  shown: string;
  name: string;
  isGroup: boolean;
  /**
   * One entry for a real account and one per member account for a group. They're listed in the
   * dialog with their own currencies and aren't added up.
   */
  balances: Amount[];
}

/**
 * Wraps the single balance in a list so that the dialog can show it in the same table as a group's
 * balances.
 */
const fetchSingle = async (): Promise<Holder[]> =>
  (await fetchRealAccounts()).map(({ realAccountNo, accountName, availableBalance }) => ({
    number: realAccountNo.value,
    shown: realAccountNo.displayValue,
    name: accountName,
    isGroup: false,
    balances: [availableBalance],
  }));

/**
 * A group without accounts gets an empty list of balances, not a missing one.
 */
const fetchGroups = async (): Promise<Holder[]> =>
  (await fetchVirtualMultiCurrencyAccounts()).map(({ accountGroupId, accountGroupName, accounts }) => ({
    number: accountGroupId,
    shown: accountGroupId,
    name: accountGroupName,
    isGroup: true,
    balances: accounts.map(({ availableBalance }) => availableBalance),
  }));

/** The structures and virtual accounts that belong to a real account. They're read when the user opens the details. */
const Linked = observer(({ holder: { number, isGroup } }: { holder: Holder }) => {
  // A group is looked up by its group id and a real account by its number. Mapped accounts are
  // requested for real accounts alone. For a group they stay undefined, which leaves out the count
  // row, while an empty list would still give a count of 0.
  const found = useReading(async () => {
    const structures = await fetchLinkedStructures(isGroup ? { accountGroupId: number } : { realAccountNo: number });
    return { structures, accounts: isGroup ? undefined : await fetchMappedTo(number) };
  });
  return (
    <Loaded reading={found}>
      {({ structures, accounts }) => (
        <div className={styles.linked}>
          <Rows
            rows={[
              !!accounts && { label: labels.mappedVirtualAccounts, value: accounts.length },
              { label: labels.title, value: accounts?.map((account) => `${account.virtualAccountNo} ${account.virtualAccountName}`) },
              { label: labels.mappedStructures, value: structures.length },
              { label: nls.structures, value: structures.map(({ structureCode, structureDesc }) => `${structureCode} ${structureDesc}`) },
            ]}
          />
        </div>
      )}
    </Loaded>
  );
});

/**
 * The default kind lets the table be filled before the user has chosen anything.
 */
const accountBalance = () =>
  viewModel({
    kind: "realAccountSingleCurrency" as keyof typeof dropDownOptions,
    holders: reading((isGroup: boolean) => (isGroup ? fetchGroups() : fetchSingle())),
    /** The account or group whose balance is shown. */
    viewed: null as Holder | null,
    opened() {
      this.show();
    },
    // The column headings follow kind at once, so the old rows are cleared first. Otherwise groups
    // could stand under the headings for real accounts until the new answer arrives.
    show() {
      this.holders.clear();
      this.holders.read(this.kind === "virtualMultiCurrencyAccount");
    },
  });

/** The company's real accounts, with the virtual accounts and structures that belong to each. */
export default screen(accountBalance, (vm) => (
  <PageSection heading={header.accountBalance}>
    <SelectField label={labels.kind} required options={optionsOf(dropDownOptions)} {...field(vm, "kind", vm.show)} />
    <Table
      label={header.accountBalance}
      rows={vm.holders}
      columns={[
        { key: "shown", label: vm.kind === "virtualMultiCurrencyAccount" ? nls.virtualMultiCurrencyAccount : nls.realAccountNumber },
        { key: "name", label: vm.kind === "virtualMultiCurrencyAccount" ? groups.virtualMCADesc : nls.realAccountName },
      ]}
      details={(holder) => <Linked holder={holder} />}
      actions={(holder) => [
        {
          label: labels.viewBalance,
          // Setting viewed is enough to open the dialog. The holder already carries its balances,
          // so there's no request.
          onClick: () => {
            vm.viewed = holder;
          },
        },
      ]}
      pageSize={5}
    />
    {vm.viewed && (
      <Modal
        title={vm.viewed.isGroup ? nls.vmcaBalanceDetails : header.balanceDetails}
        onClose={() => {
          vm.viewed = null;
        }}
      >
        <Table
          label={header.balanceDetails}
          rows={vm.viewed.balances}
          columns={[
            { key: "currency", label: nls.currency },
            { key: "amount", label: nls.amount, amount: "currency" },
          ]}
        />
      </Modal>
    )}
  </PageSection>
));
