import type { Bank } from "@/records/banks";
import { type Payee, type PayeeType, payeeByMobile, payeeExtension, payeeExtensionsWith } from "@/records/payees";

/** What the form offers. Whoever is paid by mobile number and MMID is a domestic payee to the bank. */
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
  /** Of another bank of the country "NEFT", "RTGS" or "IMPS", of one abroad what its code is. */
  network: string;
  bankDetailsCode: string;
  /** Of which list a clearing code is. */
  clearingCodeType: string;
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

/** A payee that is there, to be edited. */
export function formOf(payee: Payee): PayeeForm {
  const { bankDetails = {}, address = {} } = payee;
  const isMobile = payee.accountNumber === payeeByMobile;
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

/** What the bank is sent of it. */
export function payloadOf(form: PayeeForm, contentId: string, isCorporate: boolean): object {
  const { payeeName, payeeNickName: nickName, accountNumber, accountName, network, bank } = form;
  const accessType = isCorporate ? form.accessType : undefined;
  const common = { payeeName, nickName, accessType, contentId: contentId || undefined };
  const code = form.bankDetailsCode;
  const codeType = form.clearingCodeType || undefined;
  const { city, country } = { ...bank, ...bank?.branchAddress };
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
      const dictionaryArray = network === "IMPS" ? payeeExtensionsWith({ impsType: "IMPS-I" }) : undefined;
      return { indiaDomesticPayee: { payeeType: "DOMESTIC", ...common, ...account, dictionaryArray } };
    }
    case "IMPS_MMID": {
      const dictionaryArray = payeeExtensionsWith({ impsType: "IMPS-I", impsValue: form.mobileNo, impsValue1: form.mmid });
      const account = { accountNumber: payeeByMobile, accountName: payeeName, network: "IMPS" };
      return { indiaDomesticPayee: { payeeType: "DOMESTIC", ...common, ...account, dictionaryArray } };
    }
    case "INTERNATIONAL": {
      const address = { line1: form.payeeAddress, city: form.payeeCity, country: form.payeeCountry };
      return { ...common, accountNumber, accountName, network, bankDetails: network === "SPE" ? written : (found ?? written), address };
    }
  }
}

/** What the bank checks when it validates a payee: a change of any of it asks for another check. */
export const identityOf = ({ currentAccountType, payeeName, accountNumber, bankDetailsCode, mobileNo, mmid }: PayeeForm): string =>
  [currentAccountType, payeeName, accountNumber, bankDetailsCode, mobileNo, mmid].join("\n");
