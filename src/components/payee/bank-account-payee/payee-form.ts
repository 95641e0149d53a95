/*
 * Converts payees between the bank's format and the flat form that the screens edit. `newForm`
 * gives the defaults, `formOf` lays an existing payee's values over them, and `payloadOf` turns
 * the form back into the request for its account type. The form has the fields of all types at
 * once, so `payloadOf` picks those that the chosen type needs. `identityOf` shrinks a form to one
 * string that can be compared with an earlier one.
 */
import type { Bank } from "@/records/banks";
import { type Payee, type PayeeType, payeeByMobile, payeeExtension, payeeExtensionsWith } from "@/records/payees";

/** The types of payee that the form offers. For the bank, a payee with a mobile number and MMID is a domestic one. */
export type AccountType = "INTERNAL" | "DOMESTIC" | "IMPS_MMID" | "INTERNATIONAL";

export const payeeTypeOf = (accountType: AccountType): PayeeType => (accountType === "IMPS_MMID" ? "DOMESTIC" : accountType);

export interface PayeeForm {
  currentAccountType: AccountType;
  payeeName: string;
  payeeNickName: string;
  accessType: Payee["accessType"];
  accountNumber: string;
  accountName: string;
  typeOfAccount: string;
  /**
   * For a domestic payee: `NEFT`, `RTGS` or `IMPS`. For an international payee: how the bank is identified, e.g. `SWI` for its SWIFT code.
   */
  network: string;
  bankDetailsCode: string;
  /** The type of a national clearing code. */
  clearingCodeType: string;
  /**
   * The bank found for the code. `formOf` leaves it `null`, so until a bank is found, the details
   * in the form's own fields are sent.
   */
  bank: Bank | null;
  bankName: string;
  bankAddress: string;
  country: string;
  city: string;
  payeeAddress: string;
  payeeCity: string;
  payeeCountry: string;
  mobileNo: string;
  mmid: string;
}

/**
 * Empty strings stand for what isn't entered yet. An international payee starts with `SWI`, so
 * that the screen shows the SWIFT field at once.
 */
export const newForm = (currentAccountType: AccountType = "INTERNAL"): PayeeForm => ({
  currentAccountType,
  payeeName: "",
  payeeNickName: "",
  accessType: "SHARED",
  accountNumber: "",
  accountName: "",
  typeOfAccount: "",
  network: currentAccountType === "INTERNATIONAL" ? "SWI" : "",
  bankDetailsCode: "",
  clearingCodeType: "",
  bank: null,
  bankName: "",
  bankAddress: "",
  country: "",
  city: "",
  payeeAddress: "",
  payeeCity: "",
  payeeCountry: "",
  mobileNo: "",
  mmid: "",
});

/** Returns the form's initial values for an existing payee. */
export function formOf(payee: Payee): PayeeForm {
  const { bankDetails = {}, address = {} } = payee;
  // Payees with a mobile number have the constant `payeeByMobile` in place of an account number.
  // It mustn't appear as an entered number, so the form's account number is left empty for them.
  const isMobile = payee.accountNumber === payeeByMobile;
  // The defaults come first, as later members replace them. A payee without a network therefore
  // gets an empty one, even if it's international.
  return {
    ...newForm(isMobile ? "IMPS_MMID" : (payee.payeeType as AccountType)),
    payeeName: payee.payeeName,
    payeeNickName: payee.nickName,
    accessType: payee.accessType,
    accountNumber: isMobile ? "" : (payee.accountNumber ?? ""),
    accountName: payee.accountName ?? "",
    typeOfAccount: payee.accountType ?? "",
    network: payee.network ?? "",
    bankDetailsCode: bankDetails.code ?? "",
    clearingCodeType: bankDetails.codeType ?? "",
    bankName: bankDetails.name ?? "",
    bankAddress: bankDetails.address ?? "",
    country: bankDetails.country ?? "",
    city: bankDetails.city ?? "",
    payeeAddress: address.line1 ?? "",
    payeeCity: address.city ?? "",
    payeeCountry: address.country ?? "",
    mobileNo: payeeExtension(payee, "impsValue") ?? "",
    mmid: payeeExtension(payee, "impsValue1") ?? "",
  };
}

/** Returns the payee as it's sent to the bank. */
export function payloadOf(form: PayeeForm, contentId: string, isCorporate: boolean): object {
  const { payeeName, payeeNickName: nickName, accountNumber, accountName, network, bank } = form;
  // Members that are `undefined` drop out when an object is written as JSON, so the access type is
  // meant for corporate users only.
  const accessType = isCorporate ? form.accessType : undefined;
  const common = { payeeName, nickName, accessType, contentId: contentId || undefined };
  const code = form.bankDetailsCode;
  const codeType = form.clearingCodeType || undefined;
  // Spreading `null` or `undefined` adds nothing, so this also works without a bank. If the bank
  // and its branch address both have a city or country, the branch address wins.
  const { city, country } = { ...bank, ...bank?.branchAddress };
  // This is `null` without a bank, which makes `found ?? written` fall back to the details in the
  // form.
  const found = bank && { code, codeType, name: bank.name, city, country };
  const written = { code, codeType, name: form.bankName, address: form.bankAddress, city: form.city, country: form.country };
  switch (form.currentAccountType) {
    case "INTERNAL":
      return { ...common, accountNumber, accountName: payeeName };
    case "DOMESTIC": {
      const account = {
        accountNumber,
        accountName: payeeName,
        accountType: form.typeOfAccount || undefined,
        network,
        bankDetails: found ?? written,
      };
      // Only `IMPS` needs the extension. For `NEFT` or `RTGS`, the array stays `undefined`.
      const dictionaryArray = network === "IMPS" ? payeeExtensionsWith({ impsType: "IMPS-I" }) : undefined;
      return { indiaDomesticPayee: { payeeType: "DOMESTIC", ...common, ...account, dictionaryArray } };
    }
    case "IMPS_MMID": {
      // The mobile number and MMID travel as extensions, since the account number is the constant
      // by which `formOf` recognizes such a payee.
      const dictionaryArray = payeeExtensionsWith({ impsType: "IMPS-I", impsValue: form.mobileNo, impsValue1: form.mmid });
      const account = { accountNumber: payeeByMobile, accountName: payeeName, network: "IMPS" };
      return { indiaDomesticPayee: { payeeType: "DOMESTIC", ...common, ...account, dictionaryArray } };
    }
    case "INTERNATIONAL": {
      const address = { line1: form.payeeAddress, city: form.payeeCity, country: form.payeeCountry };
      // With `SPE`, the typed name and address of the bank are sent, whatever `bank` holds. Unlike
      // for the other types, the account name is the one entered and not the payee's name.
      return { ...common, accountNumber, accountName, network, bankDetails: network === "SPE" ? written : (found ?? written), address };
    }
  }
}

/** Combines the details that the bank validates. If one of them changes, the payee has to be validated again. */
export const identityOf = ({ currentAccountType, payeeName, accountNumber, bankDetailsCode, mobileNo, mmid }: PayeeForm): string =>
  [currentAccountType, payeeName, accountNumber, bankDetailsCode, mobileNo, mmid].join("\n");
