import { reading } from "@/base-models/calls/reading";
import type { DashboardContext } from "@/framework/dashboard-context";
import { viewModel } from "@/framework/screen";
import type { RealAccount } from "@/records/virtual-accounts";
import { fetchRealAccounts } from "./accounts";
import {
  type AllowedAccount,
  fetchTerms,
  fetchVirtualAccountBalance,
  fetchVirtualAccountList,
  type MoneyMove,
  newMoneyMove,
} from "./money-moves";

/** Creates the view model that the widget and the screen share. It contains the accounts and the amount, and opens the review. */
export const moneyMove = (dashboard: DashboardContext, sentBack?: MoneyMove) => {
  const { realAccountNo, txnVirtualAccountNo = "", offsetVirtualAccountNo = "", txnAmount = null } = sentBack?.intbks ?? {};
  const vm = viewModel({
    VAEnabledRealAccounts: reading(
      () => fetchRealAccounts("VAMA_F_MVM"),
      () => {
        if (vm.realAccount && !vm.virtualAccountData.args) vm.virtualAccountData.read(vm.realAccount);
      },
    ),
    terms: reading(fetchTerms),
    selectedAccount: realAccountNo?.value ?? "",
    virtualAccountData: reading(
      (account: RealAccount) => fetchVirtualAccountList(account.realAccountNo.value, account.branchCode),
      () => {
        if (!vm.debited || vm.balanceFrom.args) return;
        // The amount of a request that was sent back is filled in only now, as the currency of its account wasn't known before.
        vm.amount = txnAmount;
        vm.balanceFrom.read(vm.selectedVirtualAccountFrom, vm.debited.currency);
        vm.balanceTo.read(vm.selectedVirtualAccountTo, vm.debited.currency);
      },
    ),
    selectedVirtualAccountFrom: txnVirtualAccountNo,
    selectedVirtualAccountTo: offsetVirtualAccountNo,
    /** The request takes the account numbers from these balances, so that it can't contain an account from an earlier choice. */
    balanceFrom: reading(fetchVirtualAccountBalance),
    balanceTo: reading(fetchVirtualAccountBalance),
    amount: null as number | null,

    opened() {
      this.terms.read();
      this.VAEnabledRealAccounts.read();
      // The balances may have changed in the meantime.
      this.balanceFrom.retry();
      this.balanceTo.retry();
    },
    get realAccount(): RealAccount | undefined {
      return this.VAEnabledRealAccounts.value?.find(({ realAccountNo }) => realAccountNo.value === this.selectedAccount);
    },
    get debited(): AllowedAccount | undefined {
      return this.virtualAccountData.value?.find(({ virtualAccountNumber }) => virtualAccountNumber === this.selectedVirtualAccountFrom);
    },
    /** The other virtual accounts in the same currency. */
    get virtualAccountDataTo(): AllowedAccount[] {
      const { debited } = this;
      return (this.virtualAccountData.value ?? []).filter(
        ({ virtualAccountNumber, currency }) => virtualAccountNumber !== debited?.virtualAccountNumber && currency === debited?.currency,
      );
    },
    realAccountChanged() {
      this.selectedVirtualAccountFrom = "";
      this.virtualAccountData.clear();
      this.selectedAccountChangeHandler("virtualAccountFrom");
      if (this.realAccount) this.virtualAccountData.read(this.realAccount);
    },
    selectedAccountChangeHandler(choice: "virtualAccountFrom" | "virtualAccountTo") {
      const isDebit = choice === "virtualAccountFrom";
      // The account to be credited may have another currency, or may be the one that is debited now.
      if (isDebit) {
        this.selectedVirtualAccountTo = "";
        this.balanceTo.clear();
      }
      const balance = isDebit ? this.balanceFrom : this.balanceTo;
      const number = isDebit ? this.selectedVirtualAccountFrom : this.selectedVirtualAccountTo;
      balance.clear();
      if (number && this.debited) balance.read(number, this.debited.currency);
    },
    createPayload(): MoneyMove {
      const { realAccount, terms, balanceFrom, balanceTo, amount } = this;
      const { intbks } = newMoneyMove();
      return {
        intbks: {
          ...intbks,
          txnBranch: realAccount!.branchCode,
          realCustomerNo: dashboard.userData.userProfile!.partyId.value,
          realAccountNo: realAccount!.realAccountNo,
          txnVirtualAccountNo: balanceFrom.value!.virtualAccountNo,
          offsetVirtualAccountNo: balanceTo.value!.virtualAccountNo,
          txnVirtualAccountCcy: balanceFrom.value!.virtualAccountCcy,
          offsetVirtualAccountCcy: balanceTo.value!.virtualAccountCcy,
          txnAmount: amount,
          offsetAmount: amount,
          txnTrnCode: terms.value!.transactionCode,
          offsetTrnCode: terms.value!.offsetTransactionCode,
          valueDate: terms.value!.valueDate,
        },
      };
    },
    async moveMoney() {
      await dashboard.loadComponent("review-move-money", {
        data: this.createPayload(),
        balanceFrom: this.balanceFrom.value!.availableBal,
        balanceTo: this.balanceTo.value!.availableBal,
      });
    },
  });
  return vm;
};

export type MoneyMoveModel = ReturnType<typeof moneyMove>;
