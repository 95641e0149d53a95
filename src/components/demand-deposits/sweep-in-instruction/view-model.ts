import { when } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import type { BatchResult } from "@/base-models/service/batch-calls";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "../sweep-in-instruction.texts";
import {
  type Created,
  confirmSweepInInstructions,
  deleteSweepInInstructions,
  fetchProviders,
  fetchSweepInInstructionslist,
  kinds,
  type SweepInInstruction,
  type SweepInKind,
  type SweepInRules,
} from "./model";

/** The accounts of one type, divided into those that are linked already and those that can be linked. */
interface Providers {
  instructions: SweepInInstruction[];
  linked: Account[];
  open: Account[];
  /** True if the customer has too few accounts of this type to make a link. */
  tooFew: boolean;
}

const linkOf = ({ id }: Account, instructions: SweepInInstruction[]) =>
  instructions.find(({ providerAccountId }) => providerAccountId.value === id.value);

/** True if the account isn't closed. The bank's list also contains closed deposits. */
const isRunning = ({ status }: Account) => status !== "CLOSED";

/** The data for the review. New links come first. */
export interface SweepInRequest {
  accountId: Identifier;
  links: (Account & { isNew?: boolean })[];
}

/** The outcome of one link. */
export interface SweepInStatus {
  accountId: string;
  partyName: string;
  sourceAccNum: string;
  /** The HTTP status of this link's part in the batch. */
  status: number;
  hostRefNo?: string;
  failureReason?: string;
}

export type SweepInAnswer = Answer<Pick<Created, "status"> & { statuses: SweepInStatus[] }>;

const statusOf = (beneficiary: Account, { id, partyName }: Account, { status, answer, reason }: BatchResult<Created>): SweepInStatus => ({
  accountId: id.displayValue,
  partyName,
  sourceAccNum: beneficiary.id.displayValue,
  status,
  hostRefNo: answer?.externalReferenceId,
  failureReason: reason,
});

export const sweepInInstruction =
  (rules: SweepInRules) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) => {
    const link = async (beneficiary: Account, providers: readonly Account[]): Promise<SweepInAnswer> => {
      const { parts, ...answer } = await confirmSweepInInstructions(rules, beneficiary.id.value, providers);
      const statuses = parts.map((part, at) => statusOf(beneficiary, providers[at]!, part));
      return { ...answer, status: parts.find((part) => part.answer)?.answer?.status, statuses };
    };
    const vm = viewModel({
      id: params.id,
      taskCode: rules.taskCode,
      selectedAccount: null as Account | null,
      accountType: "casa" as SweepInKind,
      adding: false,
      /** Numbers of the accounts to link. The accounts themselves are read again when a maker edits a request that was sent back. */
      ticked: [] as string[],
      get chosen(): Account[] {
        return this.providers.value?.open.filter(({ id }) => this.ticked.includes(id.value)) ?? [];
      },
      providers: reading(
        async (beneficiary: string, kind: SweepInKind): Promise<Providers> => {
          const instructions = await fetchSweepInInstructionslist(beneficiary);
          const accounts = await fetchProviders(kind, rules.taskCode);
          const others = accounts.filter(({ id }) => id.value !== beneficiary);
          return {
            instructions,
            linked: others.filter((account) => linkOf(account, instructions)),
            open: others.filter((account) => isRunning(account) && !linkOf(account, instructions)),
            tooFew: accounts.filter(isRunning).length < kinds[kind].least,
          };
        },
        ({ tooFew }, [, kind]) => {
          if (tooFew) showMessages(null, [kinds[kind].none]);
        },
      ),

      /** Reads the providers after another account or type was chosen. */
      show() {
        this.adding = false;
        this.ticked = [];
        this.providers.clear();
        if (this.selectedAccount) this.providers.read(this.selectedAccount.id.value, this.accountType);
      },
      async add() {
        await when(() => !this.providers.busy);
        if (this.providers.value?.open.length) this.adding = true;
        else if (this.providers.value) showMessages(null, [nls.errorMessage.AllAccountsLinked]);
      },
      saveInstructions() {
        if (!this.chosen.length) return showMessages(null, [nls.errorMessage.selectAtLeastOneAccount]);
        const links = [...this.chosen.map((account) => ({ ...account, isNew: true })), ...this.providers.value!.linked];
        const { selectedAccount: account, chosen } = this;
        const data: SweepInRequest = { accountId: account!.id, links };
        dashboard.loadComponent("review-sweep-in-instruction", { data, send: () => link(account!, chosen) });
      },
      deleteAccount(account: Account) {
        const { instructionNumber } = linkOf(account, this.providers.value!.instructions)!;
        return deleteSweepInInstructions(this.selectedAccount!.id.value, instructionNumber);
      },
    });
    return vm;
  };
