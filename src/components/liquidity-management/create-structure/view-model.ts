import { compareStructural, observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { emptyToNull } from "@/base-models/left-out";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import type { Baseline, ConflictCheck } from "@/base-models/service/changes";
import { type FlatNode, flattenTree } from "@/base-models/tree";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  type CashMethod,
  type LiquidityAccount,
  type LiquidityStructure,
  type LiquidityTree,
  type StoredLiquidityStructure,
  type StructuredAccount,
  sweepInstructionOf,
} from "@/records/liquidity";
import { type EnteredInstruction, enteredOf, instructed, isIncomplete } from "../instructions";
import {
  fetchFrequencies,
  fetchInstructionTypes,
  fetchInterestMethods,
  fetchReallocationMethods,
  fetchStructureAccounts,
  fetchStructureTypes,
  fetchWholeStructure,
  structureToChange,
  validateStructure,
} from "../model";
import type { EnteredReallocation } from "../set-pool-instructions";
import { newStructure, numberOf } from "../structure";
import {
  availableFor,
  flatOf,
  headerOf,
  holdsWith,
  isNotional,
  type NewLink,
  notionalHeader,
  withChanged,
  withEach,
  withLinked,
  withoutAccount,
  withReplaced,
} from "../structure-tree";
import { nls as assembling } from "./assemble-structure.texts";
import { nls as instructing } from "./edit-structure-instructions.texts";
import { nls as details } from "./set-structure-details.texts";
import { nls as choosing } from "./structure-account-mapping.texts";

interface CreateStructureParams extends ConflictCheck {
  mode?: "edit";
  /** The structure that the form starts with: the one to edit, or one that an approver has sent back. */
  editStructureModel?: { structureList: StoredLiquidityStructure };
}

const { labels } = assembling;

/** Returns the parts of an instruction that have a default for the whole structure. */
const defaultOf = ({
  instructionType,
  frequency,
  reverseFrequency,
}: Pick<EnteredInstruction, "instructionType" | "frequency" | "reverseFrequency">) => ({
  instructionType,
  frequency,
  reverseFrequency,
});

/** Returns the instruction of the first sweep, which is the default for accounts that are linked later. Undefined if there is no sweep. */
const firstInstruction = (tree: LiquidityTree | undefined): EnteredInstruction | undefined => {
  const first = tree && flattenTree(tree).find(({ account }) => sweepInstructionOf(account));
  return first && enteredOf(first.account);
};

function detailsOf(structure: LiquidityStructure, tree?: LiquidityTree) {
  const first = firstInstruction(tree);
  return {
    desc: structure.desc ?? "",
    structureType: structure.structureType,
    effDate: structure.effDate ?? "",
    endDate: structure.endDate ?? "",
    interestMethod: structure.interestMethod,
    reallocationMethod: structure.reallocationMethod,
    priority: structure.priority ?? "",
    instructionType: first?.instructionType ?? null,
    frequency: first?.frequency ?? null,
    reverseFrequency: first?.reverseFrequency ?? null,
    centralDistribution: !!structure.centralAccountNumber,
    centralAccount: structure.centralAccountNumber?.value ?? null,
  };
}

/** The user's current action in a window over the tree: linking accounts below another one, or replacing one. */
type Task =
  { deed: "link"; place: FlatNode<StructuredAccount>; picked?: LiquidityAccount } | { deed: "replace"; place: FlatNode<StructuredAccount> };

export type CreateStructure = ReturnType<typeof createStructure>;

export const createStructure = ({ params, dashboard }: ComponentParams<CreateStructureParams>) => {
  const { accountlst: storedTree, ...stored }: Partial<StoredLiquidityStructure> = params.editStructureModel?.structureList ?? {};
  const { accountlst, ...fresh } = newStructure();
  const begun: LiquidityStructure & { headerAccount?: unknown } = { ...fresh, ...stored }; // some banks return it, but it's never sent
  const isEdit = params.mode === "edit";
  const taskCode = isEdit ? "GR_M_ES" : "GR_M_CNS";
  let began: Baseline | Promise<Baseline | undefined> | undefined = params.baseline;
  return viewModel({
    isEdit,
    structureId: begun.structureKey.structureId,
    progress: new Progress(),
    details: observable(detailsOf(begun, storedTree)),
    /** The default instruction that was last applied to the pairs. */
    applied: defaultOf(detailsOf(begun, storedTree)),
    accounts: reading(() => fetchStructureAccounts(begun.multibankChk, taskCode)),
    structureTypes: reading(fetchStructureTypes),
    interestMethods: reading(fetchInterestMethods),
    reallocationMethods: reading(fetchReallocationMethods),
    types: reading(fetchInstructionTypes),
    frequencies: reading(fetchFrequencies),

    /** The accounts that the user has chosen for the tree. */
    chosen: (storedTree ? flattenTree(storedTree).map(({ account }) => account) : []).filter(
      (account) => !isNotional(account),
    ) as readonly LiquidityAccount[],
    tree: (storedTree ?? null) as LiquidityTree | null,
    /** The type of structure that the tree was made for. Another type needs another header. */
    treeType: begun.structureType,
    /** True if the bank has found no errors in the tree since its accounts or links last changed. */
    validated: false,
    task: null as Task | null,
    /** The account whose instruction is being edited, with its parent. */
    pair: null as FlatNode<StructuredAccount> | null,

    opened() {
      if (isEdit) began ??= unlessFailed(async () => structureToChange(await fetchWholeStructure(begun.structureKey.structureId!)));
    },
    get known() {
      return { types: this.types.value ?? [], frequencies: this.frequencies.value ?? [] };
    },
    get available() {
      return availableFor(this.tree, this.chosen);
    },
    change(tree: LiquidityTree | null) {
      this.tree = tree;
      this.validated = false;
    },

    async keepDetails() {
      const { structureType } = this.details;
      const isOther = this.treeType !== structureType;
      if (isOther && this.tree && flattenTree(this.tree).length > 1 && !(await askUser(details.structureType, details.linksGo)))
        return false;
      if (!(await askUser(details.defaultInstructionDetails, details.defaultInstructionsWarning))) return false;
      if (isOther) this.change(null);
      this.treeType = structureType;
      this.followDefault();
      return true;
    },
    /** Applies a changed default to all pairs that had the previous one. Pairs with an instruction of their own keep it. */
    followDefault() {
      const { applied, known } = this;
      const chosen = defaultOf(this.details);
      if (!chosen.instructionType || !chosen.frequency || compareStructural(chosen, applied)) return;
      const sweepDirection = chosen.reverseFrequency ? "TW" : "OW";
      const followed = (account: StructuredAccount) => {
        const entered = enteredOf(account);
        if (!sweepInstructionOf(account) || !compareStructural(defaultOf(entered), applied)) return account;
        return { ...account, ...instructed({ ...entered, ...chosen, sweepDirection }, known, sweepInstructionOf(account)) };
      };
      this.tree = this.tree && withEach(this.tree, followed);
      this.applied = chosen;
    },

    choose(accounts: readonly LiquidityAccount[]) {
      this.chosen = [...this.chosen, ...accounts];
      this.validated = false;
    },
    async leaveOut(account: LiquidityAccount) {
      const chosen = this.chosen.filter((other) => other !== account);
      const isLost = !!this.tree && holdsWith(this.tree, this.chosen) && !holdsWith(this.tree, chosen);
      const accountNo = account.accountDetails.accountKey.accountNo.displayValue;
      const { warning, existingAccountWarningMessage } = choosing.labels;
      if (isLost && !(await askUser(warning, format(existingAccountWarningMessage, { accountNo })))) return;
      this.change(isLost ? null : this.tree);
      this.chosen = chosen;
    },
    keepAccounts() {
      if (this.chosen.length >= 2) return true;
      showMessages(null, [choosing.labels.info]);
      return false;
    },

    setHeader(account: LiquidityAccount) {
      this.change({ account: headerOf(account) });
    },
    createHeader(systemAccBranch: string, systemAccCcy: string, customer: string) {
      this.change({ account: notionalHeader({ systemAccBranch, systemAccCcy }, customer) });
    },
    /** Returns how accounts are linked below this one. Null if the user has to choose. */
    methodBelow({ account, parent }: FlatNode<StructuredAccount>): CashMethod | null {
      if (this.treeType !== "Hybrid") return this.treeType;
      if (account.cashCCMethod === "Sweep") return "Sweep";
      return parent ? null : "Pool";
    },
    link({ account }: FlatNode<StructuredAccount>, links: readonly NewLink[], method: CashMethod) {
      this.change(withLinked(this.tree!, numberOf(account), links, method));
      this.task = null;
    },
    replace({ account }: FlatNode<StructuredAccount>, by: LiquidityAccount) {
      this.change(withReplaced(this.tree!, numberOf(account), by));
      this.task = null;
    },
    remove({ account }: FlatNode<StructuredAccount>) {
      this.change(withoutAccount(this.tree!, numberOf(account)));
    },
    async validate() {
      if (!this.tree) {
        showMessages(null, [labels.noHeader]);
        return false;
      }
      const { tree } = this;
      const { txStatus, errorMsg = labels.refused } = await validateStructure({ structureList: [flatOf(this.structure, tree)] });
      if (tree !== this.tree) return false;
      this.validated = txStatus;
      if (txStatus) showMessages(null, [assembling.message.validateSuccess], "INFO");
      else showMessages(null, [errorMsg]);
      return txStatus;
    },

    /** The tree, with the default instruction for each sweep that has none of its own. */
    get instructedTree(): LiquidityTree | null {
      const { instructionType, frequency, reverseFrequency } = this.details;
      const byDefault: EnteredInstruction = {
        instructionType,
        frequency,
        reverseFrequency,
        priority: "1",
        sweepDirection: reverseFrequency ? "TW" : "OW",
        parameters: {},
      };
      return (
        this.tree &&
        withEach(this.tree, (account) =>
          account.cashCCMethod !== "Sweep" || sweepInstructionOf(account) ? account : { ...account, ...instructed(byDefault, this.known) },
        )
      );
    },
    /** True if the central account receives the interest of the whole pool, or of the accounts below one of its accounts. */
    get poolsCentrally(): boolean {
      const { structureType, reallocationMethod } = this.details;
      const own = this.tree ? flattenTree(this.tree).map(({ account }) => account.reallocationMethod) : [];
      return structureType !== "Sweep" && [reallocationMethod, ...own].includes("CENTRAL");
    },
    get isCentral(): boolean {
      return this.poolsCentrally || this.details.centralDistribution;
    },
    reallocationBelow(parent: StructuredAccount): string | null {
      return (!isNotional(parent) && parent.reallocationMethod) || this.details.reallocationMethod;
    },
    /** Sets the instruction of a pair. The tree doesn't have to be validated again, as its links stay the same. */
    setInstruction({ account }: FlatNode<StructuredAccount>, instruction: Partial<StructuredAccount>) {
      this.tree = withChanged(this.tree!, numberOf(account), instruction);
      this.pair = null;
    },
    /**
     * Sets how interest is divided below an account. A notional header isn't sent with a new structure, so the structure itself keeps the
     * method for it.
     */
    setReallocation({ parent }: FlatNode<StructuredAccount>, { reallocationMethod, centralAccount }: EnteredReallocation) {
      this.details.centralAccount = centralAccount;
      if (isNotional(parent!)) this.details.reallocationMethod = reallocationMethod;
      else this.tree = withChanged(this.tree!, numberOf(parent!), { reallocationMethod: reallocationMethod! });
      this.pair = null;
    },
    keepInstructions() {
      const gap = flattenTree(this.instructedTree!).find(
        ({ account }) => account.cashCCMethod === "Sweep" && isIncomplete(account, { types: this.types.value ?? [] }),
      );
      if (!gap) return true;
      const [parent, child] = [gap.parent!, gap.account].map(({ accountDetails }) => accountDetails.accountKey.accountNo.displayValue);
      showMessages(null, [format(instructing.structure.incomplete, { parent, child })]);
      return false;
    },

    entered() {
      return [this.details, this.chosen, this.tree];
    },
    get structure(): LiquidityStructure {
      const { desc, structureType, effDate, endDate, interestMethod, reallocationMethod, priority, ...rest } = this.details;
      const { onlineBalFetch, headerAccount, customerDesc, ...kept } = begun;
      const central = this.accounts.value?.find((account) => numberOf(account) === rest.centralAccount);
      const header = this.tree && isNotional(this.tree.account) ? this.tree.account.accountDetails.accountKey : undefined;
      return {
        ...kept,
        structureKey: isEdit
          ? { ...begun.structureKey, versionNo: begun.structureKey.versionNo! + 1 }
          : { structureId: null, versionNo: 1 },
        customerId: dashboard.userData.userProfile!.partyId.value,
        ...emptyToNull({ desc, priority, effDate, endDate, interestMethod }),
        reallocationMethod: structureType === "Sweep" ? null : reallocationMethod,
        structureType,
        systemAccBranch: header?.branchCode,
        systemAccCcy: header?.ccyId,
        // The user may have no access to the structure's current central account.
        centralAccountNumber: this.isCentral ? (central?.accountDetails.accountKey.accountNo ?? begun.centralAccountNumber ?? null) : null,
      };
    },
    async review(): Promise<void> {
      const data = { structureList: [flatOf(this.structure, this.instructedTree!)] as [ReturnType<typeof flatOf>] };
      const onConflict = () => dashboard.loadComponent("view-structure", { structureId: begun.structureKey.structureId! });
      return dashboard.loadComponent("review-structure", { data, taskCode, baseline: await began, onConflict }, this);
    },
  });
};
