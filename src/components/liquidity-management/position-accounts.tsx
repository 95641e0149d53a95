/*
 * Shows a list of accounts in a window, with one title for both the window and its table. The
 * caller supplies the column labels, and through them also decides whether balances appear.
 * Nothing is read or changed here.
 */
import type { Column } from "@/framework/elements/api/display/columns";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import type { LiquidityAccount } from "@/records/liquidity";
import { originOf } from "./structure-view";

interface Props {
  title: string;
  accounts: readonly LiquidityAccount[];
  labels: { partyName: string; accountNumber: string; accountType: string; netBalance?: string };
  onClose: () => void;
}

/** A window with the accounts that make up a position. */
export const PositionAccounts = ({ title, accounts, labels, onClose }: Props) => {
  // Without a label for the net balance, or with an empty one, the last entry is false instead of
  // a column. The `!!` turns an empty text into false, as the type allows no other value in place
  // of a column.
  const columns: (Column<LiquidityAccount> | false)[] = [
    { key: "party", label: labels.partyName, value: ({ accountDetails }) => accountDetails.customerDesc },
    { key: "number", label: labels.accountNumber, value: ({ accountDetails }) => accountDetails.accountKey.accountNo, rowHeader: true },
    { key: "origin", label: labels.accountType, value: originOf },
    !!labels.netBalance && { key: "balance", label: labels.netBalance, value: ({ accountDetails }) => accountDetails.currentBalance },
  ];
  return (
    <Modal title={title} size="lg" onClose={onClose}>
      <Table label={title} rows={accounts} columns={columns} />
    </Modal>
  );
};
