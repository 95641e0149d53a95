/*
 * Builds the sets of shortcuts from which the quick links widget shows one. Each entry names the
 * screen to open and has a label, an icon and sometimes a longer title. Entries that several sets
 * need are built first and then put into each of them. The widget picks a set by its key and
 * leaves out entries whose screen isn't registered, so a name listed here doesn't have to exist
 * everywhere.
 */
import {
  IconAddressBook,
  IconAdjustmentsDollar,
  IconArrowsExchange,
  IconBolt,
  IconBook2,
  IconBulb,
  IconCalendarDollar,
  IconCashBanknote,
  IconCirclePlus,
  IconDeviceMobile,
  IconFileInvoice,
  IconFileSearch,
  IconFileText,
  IconFileUpload,
  IconFileX,
  IconHourglass,
  IconPigMoney,
  IconReceipt,
  IconReceiptRupee,
  IconRepeat,
  IconSend,
  IconShoppingBag,
  IconTransferIn,
  IconUsers,
  IconWriting,
} from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { nls } from "./texts";

/**
 * Returns the links that can be chosen in the dashboard designer. It's a function, since another screen may load this script before its
 * texts are available.
 */
export function links() {
  // The texts are read anew on each call. A caller that kept the result would also keep the old
  // labels when a translation arrives later, so call this function while drawing.
  const { casa, td, rd, loans, makers } = nls.quickLinks;

  // This link and the next are in both `demand-deposits` and `default`, where they come in the
  // opposite order.
  const statement = { name: "demand-deposit-transactions", label: casa.viewStatement, Icon: IconReceipt };
  const chequeBook = { name: "cheque-book-request", label: casa.requestCheque, Icon: IconBook2 };
  // The links with which both `default` and `makers` begin, so a change here reaches retail and
  // corporate users alike.
  const everyday: Service[] = [
    { name: "payments-money-transfer", label: makers.payments, title: makers.paymentsTitle, Icon: IconSend },
    { name: "bill-payments", label: makers.billPayment, title: makers.billPaymentTitle, Icon: IconFileInvoice },
    { name: "payee-list", label: makers.payeeList, title: makers.payeeListTitle, Icon: IconUsers },
  ];
  // The links for a deposit that exists already. `term-deposits` puts the one for opening a new
  // deposit in front of them, while `term-deposits-details` has just these.
  const deposit: Service[] = [
    { name: "td-topup", label: td.topUp, Icon: IconCirclePlus },
    { name: "td-redeem", label: td.partFull, Icon: IconCashBanknote },
    { name: "td-amend", label: td.editMaturity, Icon: IconAdjustmentsDollar },
    { name: "term-deposit-transactions", label: td.viewStatement, Icon: IconReceipt },
    { name: "term-deposit-statement-request", label: td.statementRequest, Icon: IconFileText },
  ];

  // The keys are the values that the widget's `type` parameter can take, so renaming one makes
  // dashboards that use the old name fall back to the standard set. The order in an array is the
  // order on the screen: `default` has six links, the three in `everyday` followed by opening a
  // deposit, the cheque book and the statement. `satisfies` checks the entries but keeps the exact
  // keys, from which the widget derives its type of allowed names. A plain `Record<string,
  // Service[]>` would allow any string there.
  return {
    "demand-deposits": [
      statement,
      chequeBook,
      { name: "cheque-status-inquiry", label: casa.chequeStatus, Icon: IconFileSearch },
      { name: "cheque-stop-unblock", label: casa.stopUnblock, Icon: IconFileX },
      { name: "demand-deposit-statement-request", label: casa.statementRequest, Icon: IconFileText },
      { name: "sweep-in-instruction", label: casa.sweepIn, Icon: IconTransferIn },
      { name: "unclear-funds", label: casa.unclearFunds, Icon: IconHourglass },
    ],
    "term-deposits": [{ name: "td-open", label: td.openTD, Icon: IconPigMoney }, ...deposit],
    "term-deposits-details": deposit,
    "recurring-deposit": [
      { name: "create-rd", label: rd["create-rd"], Icon: IconPigMoney },
      { name: "rd-redeem", label: rd["rd-redeem"], Icon: IconCashBanknote },
      { name: "rd-amend", label: rd["rd-amend"], Icon: IconAdjustmentsDollar },
      { name: "recurring-deposit-statement-request", label: rd["recurring-deposit-statement-request"], Icon: IconFileText },
    ],
    loans: [
      { name: "loan-details", label: loans.details, Icon: IconFileSearch },
      { name: "loan-repayment", label: loans.repayment, Icon: IconRepeat },
      { name: "loan-schedule", label: loans.schedule, Icon: IconCalendarDollar },
      { name: "loan-disbursement", label: loans.disbursement, Icon: IconCashBanknote },
      { name: "loan-transactions", label: loans.transactions, Icon: IconReceipt },
    ],
    default: [...everyday, { name: "td-open", label: makers.openTD, Icon: IconPigMoney }, chequeBook, statement],
    /** For companies, instead of `default`. */
    makers: [
      ...everyday,
      { name: "adhoc-payments", label: makers.adhocPayments, Icon: IconBolt },
      { name: "fund-transfer", label: makers.ownAccountTransfer, Icon: IconArrowsExchange },
      { name: "bbps-mainpage", label: makers.bbps, Icon: IconReceiptRupee },
      { name: "utility-bill-payments", label: makers.utilityBills, Icon: IconBulb },
      { name: "biller-list", label: makers.billerList, title: makers.billerListTitle, Icon: IconAddressBook },
      { name: "issue-demand-draft", label: makers.issueDemandDraft, Icon: IconWriting },
      { name: "file-upload", label: makers.bulkFileUpload, Icon: IconFileUpload },
      { name: "file-view", label: makers.bulkFileView, Icon: IconFileSearch },
      { name: "register-deregister-offline-otp", label: makers.offlineOtp, Icon: IconDeviceMobile },
      { name: "cheggout-integration", label: makers.shopatease, Icon: IconShoppingBag },
    ],
  } satisfies Record<string, Service[]>;
}
