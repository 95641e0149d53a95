/** The name of the screen that a review belongs to, e.g. `nominee` for `review-nominee`. */
const reviewed = (review: unknown) => (typeof review === "string" ? /^review-(.+)$/.exec(review)?.[1] : undefined);

/**
 * Exactly one space parts the codes, because the last loop splits on a single space: a doubled or
 * trailing one would file an empty code. A code added here reaches `adhoc-payments`,
 * `multiple-payments` and `favorites` alike.
 */
const transfers = "PC_F_SELF PC_F_INTRNL PC_F_DOM PC_F_IT";
/**
 * A code without `_I_` can make its screen a form in `components.ts`. `PC_F_ID` is such a code, as
 * no underscore follows its `I`.
 */
const drafts = "PC_F_DOMDRAFT PC_F_ID";
/**
 * With `PC_N_CDD` and `newOthers`, these make up the six codes of `manage-payees-billers`. One of
 * the six in a user's roles is enough to keep that screen, while `bank-account-payee` needs one of
 * these three.
 */
const newPayees = "PC_N_CIP PC_N_DOP PC_N_CITP";
const newOthers = "PC_N_CPP PC_N_CVPA";

/** Transactions of screens for which neither the folder nor the name of the review shows the right ones. */
const others: Record<string, string> = {
  "adhoc-payments": transfers,
  "multiple-payments": transfers,
  favorites: `${transfers} ${drafts} PC_F_P2P`,
  "claim-payment-dashboard": "PC_F_CLAIM",
  "debtor-group-list": "PC_N_CDB PC_N_UDB PC_N_DDB",
  "issue-demand-draft": drafts,
  "adhoc-draft": drafts,
  "bank-account-payee": newPayees,
  "demand-draft-payee": "PC_N_CDD",
  "peer-to-peer-payee": newOthers,
  "manage-payees-billers": `${newPayees} PC_N_CDD ${newOthers}`,
  "standing-instructions-landing": "PC_F_SI",
  "standing-instructions-list": "PC_F_SI PC_F_CSI",
  "scheduled-payments": "PC_F_SI PC_F_CSI",

  "transfer-payee-upi": "PC_F_UPI",
  "adhoc-transfer-vpa": "PC_F_UPI",
  "upi-request-money": "PC_F_UPI_REQ",
  "upi-pending-request": "PC_F_UPI_PAY",
  "split-money-list": "PC_F_FND PC_F_FNP",
  "create-fund-request": "PC_F_FND",
  "split-bill-request": "PC_F_FND",
  "manage-vpa": "PC_N_VPA",
  "create-vpa": "PC_N_VPA",
  "block-unblock-upi": "PC_N_UPI",

  "manage-bill-payments": "PC_F_BLPMT",
  "pay-bill": "PC_F_BLPMT",
  "bill-payments": "PC_F_BLPMT",
  "bill-payment": "PC_F_BLPMT",
  "bill-payments-favorites": "PC_F_BLPMT",
  "multiple-bill-payments": "PC_F_BLPMT",
  "quick-bill-payment": "PC_F_BLPMT",
  "quick-recharge": "PC_F_BLPMT",
  "register-biller": "EB_M_CBR",
  "modify-biller": "EB_M_UBR",
  "biller-list": "EB_M_CBR EB_M_UBR",
  "add-biller-main": "EB_M_CBR",
  "biller-details": "EB_M_UBR",
  "biller-details-edit": "EB_M_UBR",

  "lc-nav-bar": "TF_N_CLC",
  "initiate-lc": "TF_N_CLC",
  "guarantee-list": "TF_N_CBG",
  "initiate-guarantee": "TF_N_CBG",
  "list-collection": "TF_N_CLC",
  "initiate-collection": "TF_N_CLC",
  "view-discrepancies": "TF_N_CAD",
  "file-upload": "FU_F_DFR FU_F_IFR FU_F_MFT FU_N_MPR",
  "td-amend": "TD_N_ATD",
  "rd-amend": "TD_N_ATD",
  "casa-nominee-list": "NM_M_CNM NM_M_UNM NM_M_DNM",
  "td-nominee-list": "NM_M_CNM NM_M_UNM NM_M_DNM",
  "rd-nominee-list": "NM_M_CNM NM_M_UNM NM_M_DNM",
  "interest-certificate-casa": "CH_I_IC",
  "interest-certificate-td": "TD_I_IC",
  "interest-certificate-loans": "LN_I_IC",
  "demand-deposit-statement-request": "CH_N_ASR",
  "term-deposit-statement-request": "CH_N_ASR",
  "recurring-deposit-statement-request": "CH_N_ASR",
  cpps: "CH_N_CPP",

  "sms-reg-dereg": "GR_N_SAR_CREATE",
  "debit-card": "CH_N_BDC",
  "debit-card-reset-pin": "CH_N_DRP",
  "debit-card-instant-pin": "CH_N_DIP",
  "virtual-card-request": "CH_N_RDC",
  "create-goal": "CH_F_CGL",
  "creditcard-reset-pin": "CC_N_RSP",
  "credit-card-payment": "PC_F_CCP",
  "credit-card-closure": "CC_N_CST",
  cancellation: "CC_N_CST",
  "activate-card": "CC_N_CST",
  "debit-card-intlimits": "CH_N_DCI",
  "agri-loan-repayment": "LN_F_LRP",
  "add-money-to-wallet": "WL_F_ADD",
  "wallet-pay": "WL_F_TRF",
  "create-register-request": "SR_N_CRT",
  "register-request": "SR_N_CRT",
  "view-redeem-deposits": "OM_N_RED",
  "ss-yojana": "OM_N_RED",
  "pmjjy-mainpage": "PM_N_JJY",
  "customer-level-limit": "LP_N_CCL",
  "service-requests-base-main": "SR_N_CRT",
  "choose-facility-option": "CF_N_NEW CF_N_AMD",
  "choose-sub-facility-option": "CF_N_NEW CF_N_AMD",
  "apply-new-facility-landing": "CF_N_NEW",
  "invoice-accept-reject": "SCFI_M_UIS",
  "invoice-creation-home": "SCFI_AF_CI",
  "multiple-invoice-creation": "SCFI_AF_CI",
  "invoice-update-form": "SCFI_AF_UI",
  "program-management-global": "SCFP_M_CPM SCFP_M_UPM",
  "request-finance-global": "SCFF_AF_RF",
  "virtual-account-move-money": "VAMA_F_MVM",
  "sweep-amend-transaction": "CH_N_SIO CH_N_SOO",
  "create-structure": "GR_M_CNS GR_M_ES",
  "create-move-money": "VAMA_F_MVM",
  "virtual-account-structure-create": "VAMS_M_CVAS VAMS_M_UVAS",
};

/**
 * Transaction codes by screen name, filled once while the module loads. A name without an entry
 * has no codes, and `componentsOf` then keeps the screen whatever the user's roles are.
 */
const filesByName = new Map<string, Set<string>>();

// Files each code under the folder that holds its `approval.ts` and under the screen that its
// review names. In a folder `nominee`, a code with `review-nominee` yields `nominee` twice, and
// the set keeps it once. A review that isn't a string or lacks the prefix gives no second name.
// Only the last folder counts, so folders of the same name in different places share one set. Keys
// without an underscore are passed over.
for (const [file, reviews] of Object.entries(import.meta.glob<object>("/src/**/approval.ts", { eager: true, import: "default" })))
  for (const [code, review] of Object.entries(reviews).filter(([code]) => code.includes("_")))
    for (const name of [file.split("/").at(-2)!, reviewed(review)])
      if (name) filesByName.set(name, (filesByName.get(name) ?? new Set()).add(code));
// Must come after the loop above: it replaces a whole set instead of adding to it, so `others` has
// the last word. `standing-instructions-list` ends up with just `PC_F_SI` and `PC_F_CSI`, whatever
// the approvals filed for it.
for (const [name, codes] of Object.entries(others)) filesByName.set(name, new Set(codes.split(" ")));

/** The codes of the transactions that a screen is for. Empty if the screen only shows something. */
export const transactionsOf = (component: string): string[] => [...(filesByName.get(component) ?? [])];
