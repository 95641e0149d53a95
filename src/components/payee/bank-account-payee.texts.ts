/*
 * Holds the texts of the form for bank account payees, which its parts share: the fields for the
 * account types, the access type and the cooling period. Several keys are more than names of
 * texts. Those of `accountTypes` and `accessTypes` become the values of radio options and so end
 * up in the form, e.g. `NONSHARED` for “Private”. The keys in `cooling` made of `d`, `h` and `m`
 * are put together at run time from the units of a duration that aren't zero.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The amount for the first day comes from the bank's limits in English, and is put into
 * `newPayeeNote` once, when the module loads. The screen passes the finished note through
 * `withLimits` before showing it.
 */
const { firstDay } = bank.limits.inEnglish;

/**
 * The placeholders of the durations in `cooling` are filled by `format`, so their names have to
 * match the members that it's given. For 1 day, 4 hours and 0 minutes, the key is `dh` and the
 * text becomes “Up to 1 day(s) 4 hour(s)”.
 */
export const nls = bundle("bank-account-payee", {
  payments: {
    addHeader: "Add New Beneficiary",
    editHeader: "Edit Beneficiary Details",
    accountTypeLabel: "Account Type",
    accountTypes: { INTERNAL: "Within Bank", DOMESTIC: "Other Bank", IMPS_MMID: "IMPS MMID", INTERNATIONAL: "International" },
    payeeName: "Beneficiary Name",
    nickName: "Beneficiary Short Name",
    accountNumber: "Account Number",
    confirmAccountNumber: "Confirm Account Number",
    accountName: "Account Name",
    accountsMismatch: "Account Numbers do not match.",
    accountFirst: "Input account number field first",
    mobileNumber: "Mobile Number",
    confirmMobileNumber: "Confirm Mobile Number",
    mobileMismatch: "Account Mismatch",
    mmid: "MMID",
    retypeMmid: "Retype MMID",
    mmidMismatch: "MMID Mismatch",
    mmidLength: "An MMID has seven digits.",
    branch: "Branch",
    accessType: "Access Type",
    accessTypes: { SHARED: "Public", NONSHARED: "Private" },
    accessNotes: {
      note: "Note:",
      private:
        "1. If beneficiary is created with 'Private' Access type option, then only you (created user) can view and utilize the beneficiary for fund transfer.",
      public:
        "2. If beneficiary is created with 'Public' Access type option, then all the users of the particular corporate customer ID can view and utilize\u00a0the beneficiary for funds transfer.",
    },
    photo: "Beneficiary Photo",
    transferFrom: "Transfer From",
    validate: "Validate",
    save: "Save",
    okay: "Okay",
    note: "Note",
    newPayeeNote: `Please note that the funds transfer to the newly added beneficiaries are disabled till 4 hours from the time of beneficiary addition. From 4 hours till 24 hours, up to ${firstDay} can be transferred. After 24 hours you can transfer up to your permitted limit.`,
    validation: {
      first: "Please validate the beneficiary before saving.",
      SUCCESS: "Beneficiary Validated Successfully",
      FAILED: "Beneficiary Validation Failed :",
      other: "Unable to validate beneficiary, please try again later",
    },
    cooling: {
      heading: "Cooling Period Details",
      added: "For security purposes, the initial period amount limits for transfers towards this Beneficiary will be as follows:",
      edited:
        "For security purposes, once the Beneficiary is modified, the initial period amount limits for transfers towards this Beneficiary will be as follows:",
      editedNote: "Note :Cooling period limits will be applicable only if critical data of the Beneficiary is modified.",
      duration: "Duration",
      amount: "Cumulative Amount",
      d: "Up to {days} day(s)",
      h: "Up to {hours} hour(s)",
      m: "Up to {minutes} minute(s)",
      dh: "Up to {days} day(s) {hours} hour(s)",
      dm: "Up to {days} day(s) {minutes} minute(s)",
      hm: "Up to {hours} hour(s) {minutes} minute(s)",
      dhm: "Up to {days} day(s) {hours} hour(s) {minutes} minute(s)",
    },
    confirmation: {
      added: "Beneficiary added successfully.",
      updated: "Beneficiary Updated Successfully",
      initiated: "Your request has been initiated successfully.",
      completed: "Completed",
      successful: "Successful!",
    },
  },
});
