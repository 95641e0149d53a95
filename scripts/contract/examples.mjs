/** @import { ApprovalCount } from "@/records/approvals" */
/** @import { BillerRegistration } from "@/records/biller-registrations" */
/** @import { Biller } from "@/records/billers" */
/** @import { DepositProduct, MappedProducts } from "@/records/deposits" */
/** @import { OwnPayee, Payee, PayeeGroup } from "@/records/payees" */
/** @import { SpendCategory } from "@/records/personal-finance" */
/** @import { Transaction } from "@/records/transactions" */

const payee = { payeeName: "Ravi Menon", nickName: "Ravi" };
const bankDetails = { code: "NRTH0000101", name: "Northern Bank", city: "Delhi", country: "IN" };
const account = { accountNumber: "330011223344", accountName: "Ravi Menon", bankDetails };
/** Payees for lists of all types, which are requested by code: with accounts, and with a UPI address. @type {Payee[]} */
const listPayees = [
  { ...payee, ...account, id: "7001", groupId: "700", payeeType: "INTERNAL" },
  {
    ...payee,
    ...account,
    id: "7002",
    groupId: "700",
    payeeType: "DOMESTIC",
    nickName: "Ravi at Northern Bank",
    domesticPayeeType: "INDIA",
  },
  { ...payee, id: "7003", groupId: "700", payeeType: "VPA", vpaId: "ravi@northern" },
];
/** @type {PayeeGroup[]} */
const payeeGroups = [{ groupId: "700", name: "Ravi Menon", listPayees }];
/** A payee of every type, so that it suits any request. @type {OwnPayee} */
const ownPayee = {
  internalPayee: { ...payee, ...account, status: "ACT" },
  domesticPayee: { status: "ACT", domesticPayeeType: "INDIA", indiaDomesticPayee: { ...payee, ...account } },
  internationalPayee: { ...payee, ...account, status: "ACT", network: "SWI" },
  demandDraftPayee: {
    ...payee,
    status: "ACT",
    demandDraftPayeeType: "DOM",
    payAtCity: "Pune",
    delivery: { mode: "BRN", branchCode: "1001" },
  },
  peerToPeerPayee: { ...payee, status: "ACT", transferMode: "EMAIL", transferValue: "ravi@mail.example" },
  vpaPayee: { ...payee, status: "ACT", vpaId: "ravi@northern" },
};

/** A product for term deposits and for recurring deposits. @type {DepositProduct} */
const product = {
  productId: "TD01",
  name: "Deposit",
  module: "CON",
  tenureParameter: { minTenure: { years: 0, months: 1, days: 0 }, maxTenure: { years: 10, months: 0, days: 0 } },
  amountParameters: [{ currency: "INR", minAmount: { amount: 100 }, maxAmount: { amount: 1_000_000 } }],
};
/** @type {MappedProducts} */
const userSegmentProductMapDTO = { version: 1, productIds: [{ productId: product.productId }] };

/** @type {Biller} */
const biller = {
  id: "302",
  name: "Hilltop Electricity",
  type: "PRESENTMENT",
  currency: "INR",
  status: "ACTIVE",
  specifications: [{ id: "3021", label: "Consumer Number", datatype: "NUMERIC", required: true, maxLength: 10 }],
  paymentOptions: { partPayment: true, excessPayment: false, latePayment: true, quickBillPayment: true, quickRecharge: false },
  paymentMethodsList: [{ paymentType: "CASA" }],
  areaCategoryDetails: [{ categoryId: "12", categoryName: "Electricity" }],
};
/** @type {BillerRegistration} */
const billerRegistration = {
  id: "501",
  billerId: biller.id,
  billerType: biller.type,
  billerNickName: "Home electricity",
  customerName: "Asha Verma",
  category: { id: "12", name: "Electricity" },
  location: { id: "22" },
  registrationStatus: "APPROVED",
  autopay: false,
  schedulePayment: false,
  relationshipDetails: [{ labelId: "3021", value: "50100412" }],
  ebill: {
    billId: "B4501",
    billNumber: "4501",
    billDate: "2026-03-31",
    dueDate: "2026-04-15",
    totalAmount: { amount: 1000, currency: "INR" },
  },
};

/** @type {SpendCategory} */
const spendCategory = {
  categoryId: "string", // mock servers use this text as an ID, so the spends and budgets that they create belong to this category
  code: "FOOD",
  name: "Food",
  description: "Food and drink",
  subCategoryList: [{ categoryId: "32", code: "DINING", name: "Dining out", description: "Restaurants" }],
};

/** A transfer that awaits the user's approval. @type {Transaction} */
const transactionDTO = {
  transactionId: "4711",
  discriminator: "PAYMENTS",
  taskDTO: { id: "PC_F_INTRNL", name: "Internal Transfer" },
  creationDate: "2026-03-31T10:15:00",
  valueDate: "2026-03-31",
  createdBy: "meera",
  createdByDetails: { firstName: "Meera", lastName: "Iyer" },
  transactionSnapshot: { paymentId: "815" },
  amount: { amount: 1000, currency: "INR" },
  creditAccountName: payee.payeeName,
  approvalDetails: { status: "PENDING_APPROVAL", countOfApprovals: 0 },
  processingDetails: {},
};
/** The same transfer once it's approved. @type {Transaction} */
const approved = { ...transactionDTO, approvalDetails: { status: "APPROVED", countOfApprovals: 1 }, processingDetails: { status: "S" } };
/** @type {ApprovalCount[]} */
const countDTOList = [{ transactionType: transactionDTO.discriminator, initiated: 1, pendingApproval: 1 }];

/**
 * Responses for mock servers, by address, if not any value will do. For example, they need a key that browsers can encrypt with, a customer
 * who can open everything, no settings of a particular bank, and IDs that match between responses. If the address isn't for a read, it
 * begins with the method.
 * @type {Record<string, object>}
 */
export const examples = {
  "/cz/v1/updateemail/emailupdverdetails": { verificationFlag: "Y" },
  "POST /cz/v1/KYC/reKYC": { isOverdue: false },
  "/v1/configurations/base/{category}/properties/{property}": {},
  "/v1/publicKey": {
    publicKeyDTO: {
      modulus:
        "2FjbJIak0exYr6y0YXWG6ue44eQwPonz0a670T6mBi7nEtHaA8RlQ5l6jEegeyS8cGxQoyCx8t4zhzx0aD2Vbxdl9FqV5cgxug1TIwmK9z7q-bNngMhNNWvMuLnoF-7hzgJWg91YlhPUvmPYfT4H0Eh2v0jilHijldWXUFfR4EGXMClCU2G66PRr5E5yrlj5Yr9OKfYHm_qkWpXk5FLvAOjH43hDp0H04-2uxr4pi5uUwk977tRPPqQ2Nj6ud72LyPJiiBNtnuJLXZAQKkMSEopzNW0o1y918CmR9KfMx3qe0UzJoWCyXqCypEO-kYeXW0KfSWE-gZ5uXNDMZKxdTQ",
      publicExponent: "AQAB",
      digest: "SHA-256",
    },
  },
  "/v1/me": {
    userProfile: { userName: "asha", firstName: "Asha", lastName: "Verma", partyId: { value: "1001", displayValue: "xxx1" } },
    segment: "RETAIL",
  },
  "/v1/expenditures/categories": [spendCategory],
  "/v1/payments/networks": { networks: [{ networkType: "NEFT", suggested: true }, { networkType: "RTGS" }, { networkType: "IMPS" }] },
  "/v1/payments/payeeGroup": { payeeGroups },
  "/v1/payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}": ownPayee,
  "/v1/products/deposit": { tdProductDTOList: [product] },
  "/cz/v1/userSegmentProductMap/{category}": { userSegmentProductMapDTO },
  "/v1/billers/{billerId}": { biller },
  "/v1/registeredBillers": { billerRegistrationDTOs: [billerRegistration] },
  "/v1/registeredBillers/{billerRegistrationId}": { billerRegistration },
  "POST /v1/registration": { registrationDto: { registrationId: "string" } }, // for a customer who has no user ID yet
  "/v1/submissions/{submissionId}/registrationValidation": { registrationRequired: false, securityQuestionsRequired: false },
  "/v1/transactions": { transactionDTOs: [transactionDTO] },
  "/v1/transactions/count": { countDTOList },
  "/v1/transactions/waiting": { transactionDTOs: [] },
  "/v1/transactions/{transactionId}": { transactionDTO, pendingApproval: true },
  "PATCH /v1/transactions/{transactionId}": { transactionAction: { transactionDTO: approved } },
  "/v1/users/{userId}/availability": { exists: false },
};

/**
 * Further addresses whose examples come from the sandbox. Each entry of these responses belongs to a type of account or user, or is a
 * separate setting.
 */
export const sampled = [
  "/v1/currency",
  "/v1/enterpriseRoles",
  "/v1/maintenances/mutualfunds",
  "/v1/maintenances/virtualAccounts",
  "/cz/v1/chequeBook/bookcode",
];
