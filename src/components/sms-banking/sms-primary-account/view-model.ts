import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchDemandDeposits } from "@/records/accounts";
import { fetchPreference, updatePreference } from "@/records/preferences";
import { nls as form } from "@/resources/nls/form";
import { nls } from "./texts";

export const smsPrimaryAccount = ({ dashboard }: ComponentParams) => {
  /** Returns the chosen business unit, or else the user's first one. Empty if the bank returns none. */
  const entityNow = () => configuration.currentEntity || (dashboard.userData.userProfile!.accessibleEntities[0] ?? "");
  return viewModel({
    selectedAccount: "",
    items: reading(() => fetchDemandDeposits()),
    preference: reading(() => fetchPreference()),

    async opened() {
      this.items.read();
      await this.preference.readValue();
      const own = this.preference.value?.operativeAccount?.findLast(({ determinantValue }) => determinantValue === entityNow());
      if (own && !this.selectedAccount) this.selectedAccount = typeof own.accountId === "string" ? own.accountId : own.accountId.value;
    },
    async submit() {
      if (!this.selectedAccount) return showMessages(null, [form.missingChoice]);
      const [determinantValue, accountId] = [entityNow(), this.selectedAccount];
      await updatePreference(({ operativeAccount = [] }) => ({
        operativeAccount: [
          ...operativeAccount.filter((account) => account.determinantValue !== determinantValue),
          { determinantValue, accountId },
        ],
      }));
      showMessages(null, [nls.successMsg], "CONFIRMATION");
    },
  });
};
