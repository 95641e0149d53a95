import { bundle } from "@/resources/bundle";

const account = { accountnumber: "Please enter valid account number", accountnickname: "Please enter valid account nickname" };
const names = { accountname: "Please enter valid account name" };
const networkCode = "Please enter valid network code";
const counter = {
  accountnickname: account.accountnickname,
  recipientname: "Please enter valid recipient name",
  residentialaddress: "Please enter valid residential address",
  identificationnum: "Please enter valid identification number",
  city: "Please enter valid city",
};
const foreignBank = { swiftcode: networkCode, bankname: "Please enter valid bank name", bankaddress: "Please enter valid bank address" };
const postalcode = "Please enter a valid postal code";
const draft = {
  accountnickname: account.accountnickname,
  address: "Please enter valid address",
  postalcode,
  city: "Please enter valid city",
};

/** What payment and beneficiary forms say of fields that are empty or wrong. */
export const nls = bundle("messages-payments", {
  addPayee: { name: "Please enter valid name", otp: "Please enter valid OTP" },
  payment: {
    email: "Please enter a valid email ID",
    mobile: "Please enter valid mobile number",
    noWalletFutureTransaction: "Wallet account does not support future dated transactions",
    noWalletBalanceTotransfer: "Insufficient Account balance.",
    instanceValueError: "Please enter instances value more than 1",
    placeHolderEmail: "Enter Email id",
    placeHolderMobile: "Enter mobile number",
    placeHolderAmount: "Enter Amount",
    placeHolderPurpose: "Enter Purpose",
    placeHolderRemarks: "Enter Remarks",
  },
  payeeInternal: { ...account, ...names },
  payeeAccDomesticIn: { ...account, ...names, ifsc: networkCode },
  payeeAccDomesticUk: { ...account, ...names, swiftcode: networkCode, sortcode: "Please enter valid sort code" },
  payeeAccDomesticSepa: {
    recipientaccnumber: "Please enter valid recipient account number",
    bankcode: "Please enter valid bank code",
    accountnickname: account.accountnickname,
    debtorid: "Please enter valid debit id",
    debtorname: "Please enter valid debtor name",
    debtoraccnumber: "Please enter valid debtor account number",
  },
  payeeAccInternational: { ...account, ...names, ...foreignBank, city: "Please enter valid city" },
  payeeCounterDomesticIn: { ...counter, ifsc: networkCode, postalCode: postalcode },
  payeeCounterInternational: { ...counter, ...foreignBank, postalcode },
  payeeDDDomestic: draft,
  payeeDDInternational: draft,
  address: {
    country: "Please select country",
    state: "Please select state",
    invalidCity: "Please specify a valid city",
    city: "Please select city",
    branch: "Please select branch",
    zipcode: "Please enter a valid zip code",
    addressType: "Please Select Address Type",
    selectCity: "Select City",
    selectBranch: "Select Branch",
    selectAddress: "Select Address",
  },
  charactersLeft: "Characters left",
});
