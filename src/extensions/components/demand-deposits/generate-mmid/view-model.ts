/*
 * Looks up an account's MMID and prepares the request for a new one, which the review screen
 * sends.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";

const version = "cz/v1";

/**
 * createFlag=N makes this a mere lookup; generating sends "Y".
 */
const viewMmidDetails = (srcAccount: string): Promise<{ mmid?: string }> =>
  baseService.fetch({ url: "mmid/{srcAccount}?createFlag=N", version, optional: true }, { srcAccount });

const generateMmidDetails = (accountId: Identifier): Promise<Answer<{ mmid?: string }>> =>
  baseService.add({ url: "mmid", version, dedupeKey: [accountId.value], body: { accountId, createFlag: "Y" } });

export const generateMmid = ({ dashboard }: ComponentParams) =>
  viewModel({
    account: null as Account | null,
    details: reading(viewMmidDetails),

    selectAccount(account: Account | null) {
      // Comes first so that the previous account's MMID doesn't stay, even when the selection is
      // emptied.
      this.details.clear();
      if (account) this.details.read(account.id.value);
    },
    review() {
      const { displayValue, value } = this.account!.id;
      // Passes on only these two members, and the same object is both shown and sent.
      const accountId = { displayValue, value };
      dashboard.loadComponent("review-generate-mmid", { data: { accountId }, send: () => generateMmidDetails(accountId) });
    },
  });
