/*
 * Builds the actions that a list offers for a payee: pay, view and delete. Paying is left to the
 * functions that also choose the form, while deleting carries its own question, messages and
 * confirmation rows. The rows depend on the payee's type, and `countries` serves to show country
 * codes by name.
 */
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Action } from "@/framework/elements/api/display/action";
import type { Option } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { toScreen } from "@/framework/elements/api/links/offered";
import { deletePayee, type Payee, payeeAccount, payeeByMobile, payeePlaceOf } from "@/records/payees";
import { nls as common } from "@/resources/nls/payments-common";
import { nls as payees } from "./bank-account-payee.texts";
import { formToPay, payPayee } from "./pay-payee";
import { nls } from "./payee.texts";

/**
 * Without bank details, the row gets four undefined values instead of failing.
 */
const bankOf = ({ bankDetails = {} }: Payee, countries?: readonly Option[]) => ({
  label: nls.bnkdetails,
  value: [bankDetails.code, bankDetails.name, bankDetails.city, bankDetails.country],
  options: countries,
});

/** Returns the rows that are shown after a payee was deleted. */
function deletedRows(payee: Payee, countries?: readonly Option[]): SectionedRows {
  const { payeeType, accountNumber, accountName, nickName, payAtCity, payAtCountry } = payee;
  const type = { label: nls.acctype, value: nls.type[payeeType] };
  // For a payee paid by mobile number, `accountNumber` holds only the marker `payeeByMobile`, so
  // the value to show comes from `payeeAccount`.
  const number =
    accountNumber === payeeByMobile
      ? { label: payees.payments.mobileNumber, value: payeeAccount(payee) }
      : { label: nls.accountNumber, value: accountNumber };
  const name = { label: nls.accountName, value: accountName };
  switch (payeeType) {
    case "INTERNAL":
      return [type, number, name];
    case "DOMESTIC":
      return [type, number, name, bankOf(payee, countries)];
    // Here the account number is left out, unlike for the other two kinds of bank account.
    case "INTERNATIONAL":
      return [type, name, bankOf(payee, countries)];
    case "DEMANDDRAFT":
      // A draft has no account, so its own type, nickname and place of payment are shown. A
      // missing draft type counts as domestic.
      return [
        { label: nls.drafttype, value: nls.drafts[payee.demandDraftPayeeType ?? "DOM"] },
        { label: nls.nickname, value: nickName },
        { label: nls.payAtCountry, value: payAtCountry, options: countries },
        { label: nls.payAtCity, value: payAtCity },
      ];
    // Other types, such as VPA, get no detail rows.
    default:
      return [];
  }
}

/**
 * `opens` and `payPayee` both rely on `formToPay`, so the form that is announced matches the one
 * for the payment. For DEMANDDRAFT that is `issue-demand-draft`.
 */
export const payAction = (payee: Payee, dashboard: DashboardContext): Action => ({
  label: nls.pay,
  opens: formToPay(payee),
  onClick: () => payPayee(dashboard, payee),
});

/**
 * The confirmation rows are built together with the action, before anything is deleted, so they
 * don't need the payee to be read again afterwards.
 */
export const deleteAction = (payee: Payee, countries?: readonly Option[]): Action => ({
  label: nls.delete,
  final: true,
  question: format(nls.deleteQuestion, { name: payee.nickName }),
  transactionName: nls.deletePayee,
  onClick: () => deletePayee(payeePlaceOf(payee)),
  messages: { INITIATED: nls.initiated, AUTO_AUTH: format(nls.deletesuccess, { name: payee.nickName }) },
  confirmation: {
    statusMessages: {
      AUTO_AUTH: configuration.userSegment === "CORP" ? nls.completed : nls.successful,
      INITIATED: common.confirmScreen.approvalMessages.PENDING_APPROVAL.statusmsg,
    },
    confirmScreenDetails: deletedRows(payee, countries),
  },
});

/** Returns the actions for a payee in a list. */
export const actionsOn = (payee: Payee, dashboard: DashboardContext, countries?: readonly Option[]): Action[] => [
  payAction(payee, dashboard),
  { label: nls.view, onClick: toScreen(dashboard, "payee-view-edit", { payeeData: payee }) },
  deleteAction(payee, countries),
];
