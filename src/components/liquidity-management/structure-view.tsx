/*
 * Shows the accounts of a liquidity structure through `TreeView`, which gets two descriptions of
 * the same tree: a card for an account, and a list of columns. The small functions above the
 * component turn one account into texts. Both descriptions draw on them, so that the diagram and
 * the table word an account alike. The props picked from `TreeView` pass through unchanged; the
 * others decide whether balances appear and how the link to a parent is described.
 */
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { format } from "@/base-models/formatters";
import { unknownAmount } from "@/base-models/money";
import type { FlatNode } from "@/base-models/tree";
import { TreeView } from "@/framework/elements/api/display/tree-view";
import type { LiquidityTree, StructuredAccount } from "@/records/liquidity";
import { wordsOf } from "./instructions";
import type { InstructionType } from "./model";
import { numberOf } from "./structure";
import { isNotional } from "./structure-tree";
import { nls as details } from "./view-structure-details.texts";
import { nls } from "./view-structure-tabular.texts";

const { accountCheck } = details.labels;

/** Returns the number of an account. A notional account is named by its description, as its number means nothing. */
const called = (account: StructuredAccount) => {
  const { accountKey, accountDesc } = account.accountDetails;
  return isNotional(account) ? accountDesc : accountKey.accountNo;
};

/**
 * Callers first check that `extAccChk` isn't undefined, as a missing flag would get the label of
 * `false` here.
 */
export const originOf = ({ extAccChk }: StructuredAccount): string => accountCheck[extAccChk ? "true" : "false"];

const placeOf = ({ accountDetails: { accountKey } }: StructuredAccount): string[] => [
  format(nls.currencyOf, { currencyCode: accountKey.ccyId }),
  format(nls.branchOf, { branchCode: accountKey.branchCode }),
];

/**
 * The `!!` turns an empty or missing priority into `false`, so the lists of texts get no empty
 * string.
 */
const priorityOf = ({ instructionPriority }: StructuredAccount) =>
  !!instructionPriority && format(nls.priorityOf, { number: instructionPriority });

interface Props extends Pick<ComponentProps<typeof TreeView<StructuredAccount>>, "actions" | "link" | "onDrop" | "first" | "plain"> {
  tree: LiquidityTree;
  /**
   * Without these, `wordsOf` can't name the type of an instruction, and starts with the words that
   * follow it.
   */
  types?: readonly InstructionType[];
  /** Returns how the interest of a pool is divided among the accounts below a parent. */
  reallocation?: (parent: StructuredAccount) => string | undefined;
  balances?: boolean;
}

/** The accounts of a structure, as a diagram or as a table. */
export const StructureView = observer(({ tree, types, reallocation, balances = true, ...props }: Props) => {
  // An instruction belongs to the link between an account and its parent, so the root has none. In
  // a pool the text depends on the parent alone, and accounts below the same parent show the same
  // one.
  const instructions = ({ account, parent }: FlatNode<StructuredAccount>) => {
    if (!parent) return "";
    return account.cashCCMethod === "Pool" ? reallocation?.(parent) : wordsOf(account, types);
  };
  return (
    <TreeView
      {...props}
      label={nls.header}
      tree={tree}
      card={(account) => {
        const { accountKey, accountDesc, currentBalance } = account.accountDetails;
        // A missing balance is shown as an unknown amount in the account's currency. A notional
        // account without a balance shows none at all, and `balances={false}` hides even known
        // ones.
        return {
          id: numberOf(account),
          title: isNotional(account) ? accountDesc : accountKey.accountNo.displayValue,
          name: isNotional(account) ? "" : accountDesc,
          notes: [...placeOf(account), priorityOf(account), account.extAccChk !== undefined && originOf(account)],
          balance: balances ? (currentBalance ?? (isNotional(account) ? undefined : unknownAmount(accountKey.ccyId))) : undefined,
        };
      }}
      columns={[
        { key: "party", label: nls.partyName, value: ({ account }) => account.accountDetails.customerDesc },
        { key: "name", label: nls.accountName, value: ({ account }) => !isNotional(account) && account.accountDetails.accountDesc },
        { key: "number", label: nls.accountNumber, value: ({ account }) => called(account), rowHeader: true },
        {
          key: "origin",
          label: nls.accountType,
          value: ({ account }) => [
            account.extAccChk !== undefined && originOf(account),
            ...placeOf(account).map((text) => text.replaceAll(" ", "\u00a0")), // keeps each text on one line
          ],
        },
        balances && { key: "balance", label: nls.accountBalance, value: ({ account }) => account.accountDetails.currentBalance },
        { key: "parent", label: nls.linkedAccounts, value: ({ parent }) => parent && called(parent) },
        { key: "method", label: nls.type, value: ({ account }) => [account.cashCCMethod, priorityOf(account)] },
        { key: "instructions", label: nls.instructions, value: instructions },
      ]}
    />
  );
});
