import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { readBaseline } from "@/base-models/service/changes";
import { childrenOf, flattenTree } from "@/base-models/tree";
import type { Amount } from "@/base-models/values";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { LinkedVirtualAccount, VirtualAccountTree, VirtualStructure } from "@/records/virtual-accounts";
import { anyAccount, fetchRealAccounts, searchAccounts } from "../accounts";
import { nls } from "../assemble-account-structure.texts";
import { searchGroups } from "../groups";
import { candidatesFor, homesOf, linksOf, treeOf, withLinked, withoutAccount } from "../structure-tree";
import { deleteStructure, fetchStoredStructure, fetchStructure } from "../structures";

interface CreateParams {
  /** The code of the structure to change. Missing for a new one. */
  structureCode?: string;
  /** The structure that an approver has sent back. */
  sentBack?: VirtualStructure;
}

const blank = (): VirtualStructure => ({
  structureCode: "",
  structureDesc: "",
  realAccountNo: "",
  accountGroupId: "",
  interestCalcReqd: false,
  accounts: [],
});

async function readKnown({ structureCode, sentBack }: CreateParams, taskCode: string) {
  const [accounts, real, groups, began] = await Promise.all([
    searchAccounts(anyAccount()),
    fetchRealAccounts(taskCode),
    searchGroups(),
    structureCode ? readBaseline(() => fetchStructure(structureCode)) : undefined,
  ]);
  return {
    accounts,
    real,
    groups: groups.filter(({ recordStat }) => recordStat === "active"),
    stored: sentBack ?? began?.record ?? blank(),
    began,
  };
}

type Known = Awaited<ReturnType<typeof readKnown>>;

export const createStructure = ({ params, dashboard }: ComponentParams<CreateParams>) => {
  const isNew = !params.structureCode;
  const taskCode = isNew ? "VAMS_M_CVAS" : "VAMS_M_UVAS";
  const vm = viewModel({
    isNew,
    progress: new Progress(),
    /** The structure itself. Its accounts are in `tree`. */
    details: observable({ ...blank(), kind: "single" as "single" | "multi", headerAccountNo: "" }),
    tree: null as VirtualAccountTree | null,
    /** The number of the account below which others are being linked. Empty if there is none. */
    parent: "",
    known: reading(
      () => readKnown(params, taskCode),
      (known) => vm.fillIn(known),
    ),

    fillIn({ stored, accounts }: Known) {
      this.tree = treeOf(stored.accounts, accounts);
      Object.assign(this.details, stored, {
        kind: stored.accountGroupId ? "multi" : "single",
        headerAccountNo: this.tree?.account.virtualAccountNo ?? "",
      });
    },
    /**
     * The accounts that the structure can contain. Its original accounts remain possible as long as the same real account or group holds
     * its money, even if the user no longer has access to all of them.
     */
    get candidates(): LinkedVirtualAccount[] {
      const { accounts, real, groups, stored } = this.known.value!;
      const { structureCode, realAccountNo, accountGroupId } = this.details;
      const found = candidatesFor(structureCode, homesOf(this.details, real, groups), accounts);
      const tree = treeOf(stored.accounts, accounts);
      const isServed = realAccountNo === (stored.realAccountNo ?? "") && accountGroupId === (stored.accountGroupId ?? "");
      if (!tree || !isServed) return found;
      const numbers = new Set(found.map(({ virtualAccountNo }) => virtualAccountNo));
      const others = flattenTree(tree).map(({ account }) => account);
      return [...found, ...others.filter(({ virtualAccountNo }) => !numbers.has(virtualAccountNo))];
    },
    /** The accounts that aren't in the tree yet. */
    get available(): LinkedVirtualAccount[] {
      const taken = new Set(this.tree ? flattenTree(this.tree).map(({ account }) => account.virtualAccountNo) : []);
      return this.candidates.filter(({ virtualAccountNo }) => !taken.has(virtualAccountNo));
    },
    /** The balances of the real account or group that holds the structure's money. */
    get balances(): Amount[] {
      const { real, groups } = this.known.value!;
      const { realAccountNo, accountGroupId } = this.details;
      const single = real.find((account) => account.realAccountNo.value === realAccountNo);
      const group = groups.find((one) => one.accountGroupId === accountGroupId);
      return single ? [single.availableBalance] : (group?.accounts.map(({ availableBalance }) => availableBalance) ?? []);
    },
    /** Another real account or group supports other virtual accounts, so the header may have to be chosen again. */
    serverChanged() {
      const { details } = this;
      if (details.kind === "single") details.accountGroupId = "";
      else details.realAccountNo = "";
      if (!this.candidates.some(({ virtualAccountNo }) => virtualAccountNo === details.headerAccountNo)) details.headerAccountNo = "";
    },
    /**
     * Keeps the tree if it still has the chosen header, and all its accounts are still possible. Otherwise it's replaced, after a question
     * if that removes linked accounts.
     */
    async keepDetails() {
      const { tree, candidates, details } = this;
      const possible = new Set(candidates.map(({ virtualAccountNo }) => virtualAccountNo));
      const holds =
        tree?.account.virtualAccountNo === details.headerAccountNo &&
        flattenTree(tree).every(({ account }) => possible.has(account.virtualAccountNo));
      if (holds) return true;
      if (tree && childrenOf(tree).length && !(await askUser(nls.linkAccountHeader, nls.othersGo))) return false;
      this.tree = { account: candidates.find(({ virtualAccountNo }) => virtualAccountNo === details.headerAccountNo)! };
      return true;
    },
    link(accounts: readonly LinkedVirtualAccount[]) {
      this.tree = withLinked(this.tree!, this.parent, accounts);
      this.parent = "";
    },
    remove(number: string) {
      this.tree = withoutAccount(this.tree!, number);
    },
    /** Deletes the structure as stored at the bank, regardless of changes in this form. */
    async deleteWhole() {
      return deleteStructure(await fetchStoredStructure(this.details.structureCode));
    },
    entered() {
      return [this.details, this.tree];
    },
    keepTree() {
      if (childrenOf(this.tree!).length) return true;
      showMessages(null, [nls.noChild]);
      return false;
    },
    review(): Promise<void> {
      const { structureCode, structureDesc, realAccountNo, accountGroupId, interestCalcReqd } = this.details;
      const accounts = linksOf(this.tree!);
      const data = { structureCode, structureDesc, realAccountNo, accountGroupId, interestCalcReqd, accounts };
      const onConflict = () => dashboard.loadComponent("virtual-structure-tree-view", { structureCode });
      return dashboard.loadComponent("review-virtual-structure", { data, isNew, baseline: this.known.value!.began, onConflict }, this);
    },
  });
  return vm;
};

export type CreateStructure = ReturnType<typeof createStructure>;
