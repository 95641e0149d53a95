import type { ComponentProps } from "react";
import { TreeView } from "@/framework/elements/api/display/tree-view";
import type { LinkedVirtualAccount, VirtualAccountTree } from "@/records/virtual-accounts";
import { virtualBalanceOf } from "./accounts";
import { nls } from "./virtual-structure-tab.texts";

type Props = Pick<ComponentProps<typeof TreeView<LinkedVirtualAccount>>, "actions" | "first" | "plain"> & { tree: VirtualAccountTree };

/** Returns the balance of an account. Undefined if the user has no access to it. */
const heldBy = (account: LinkedVirtualAccount) => (account.currency ? virtualBalanceOf(account) : undefined);

/** The accounts of a structure, as a diagram or as a table. */
export const StructureView = ({ tree, ...props }: Props) => (
  <TreeView
    {...props}
    label={nls.structureHeader}
    tree={tree}
    card={(account) => ({ title: account.virtualAccountNo, name: account.virtualAccountName, balance: heldBy(account) })}
    columns={[
      { key: "party", label: nls.partyName, value: ({ account }) => account.virtualEntityName },
      { key: "name", label: nls.vAccName, value: ({ account }) => account.virtualAccountName },
      { key: "number", label: nls.vAccNumber, value: ({ account }) => account.virtualAccountNo, rowHeader: true },
      { key: "balance", label: nls.bal, value: ({ account }) => heldBy(account) },
      { key: "parent", label: nls.accountLinked, value: ({ parent }) => parent?.virtualAccountNo },
    ]}
  />
);
