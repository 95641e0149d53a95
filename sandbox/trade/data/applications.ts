import type {
  Collection,
  Guarantee,
  LetterOfCredit,
  TradeApplication,
  TradeApplicationEntry,
  TradeApplicationState,
  TradeApplicationStatus,
  TradeApplicationType,
} from "@/records/trade-finance";
import { day } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { daily, now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";
import { issueCollection, issueGuarantee, issueLetter, partiesOf } from "./contract-rules";
import { letters } from "./contracts";

/** The status of an application, before it's sent and at the bank. */
type ApplicationStatus = TradeApplicationStatus | "TEMPLATE";

/** A letter of credit, guarantee or collection that a company prepares or has applied for. */
export interface Application<Form extends TradeApplication = TradeApplication>
  extends Pick<TradeApplicationEntry, "id" | "type" | "applicationNumber" | "applicationDate" | "lastUpdatedDate"> {
  status: ApplicationStatus;
  /** The user who saved or sent it. */
  userName: string;
  /** The company of that user. */
  companyId: string;
  /** The entries in the form. */
  form: Form;
  /** The number of the contract that was issued for it. */
  contractId?: string;
}

/** A form for a letter of credit, filled in with the data of one that was issued. */
function formOf(number: string, changes: Partial<LetterOfCredit>): LetterOfCredit {
  const {
    contractStatus,
    authStatus,
    charges,
    commissions,
    swiftMessages,
    advices,
    versionNo,
    issueDate,
    advisingBankCode,
    issuingBankCode,
    reimbursingBankCode,
    id,
    lcType,
    applicationDate,
    ...form
  } = findOrRefuse(letters, number);
  return structuredClone({ ...form, advisingThroughBankCode: null, ...changes });
}

const guarantee = (party: Party, beneName: string, amount: number): Guarantee => ({
  state: "INITIATED",
  partyId: party.id,
  branchId: "1003",
  productId: "OGPB",
  guaranteeType: "PERFORMANCE",
  beneName,
  beneAddress: { line1: "2 Secretariat Road", line2: "Chennai", country: "IN" },
  contractAmount: { amount, currency: "INR" },
  effectiveDate: day(5).slice(0, 10),
  validityType: "LIMITED",
  expiryDate: day(180).slice(0, 10),
  closureDate: day(195).slice(0, 10),
  expiryPlace: "Chennai",
  expiryCondition: "",
  applicantContractRefNo: "ST-2210",
  beneContractRefNo: "",
  remarks: "",
  advisingBankCode: null,
  chargingAccountId: null,
  bankGuaranteeContract: [{ contractId: "CLAIM", description: "Claims are made in writing before the expiry date" }],
});

const collection = (changes: Partial<Collection>): Collection => ({
  partyId: parties.company.id,
  branchId: "1003",
  productId: "ECMG",
  counterPartyName: "Hudson Home Stores",
  counterPartyAddress: { line1: "200 Mill Avenue", line2: "New York", country: "US" },
  customerRefNo: "INV-8841",
  bankRefNo: "",
  paymentType: "SIGHT",
  lcRefNo: null,
  lcCustomer: null,
  swiftId: "HDSNUS33XXX",
  bankName: "Hudson Bank",
  bankAddress: null,
  amount: { amount: 1000, currency: "USD" },
  maturityDate: day(60).slice(0, 10),
  shipmentDetails: {
    source: "Coimbatore",
    loadingPort: "Port of Chennai",
    destination: "New York",
    dischargePort: "Port of New York",
    goodsCode: "",
    description: "",
  },
  goods: [
    { code: "LINEN", description: "Bed linen, packed for retail", noOfUnits: 2, pricePerUnit: 300 },
    { code: "FABRIC", description: "Woven cotton fabric in rolls", noOfUnits: 4, pricePerUnit: 100 },
  ],
  document: [{ id: "INV", name: "Commercial Invoice", docType: "INVOICE", originals: "1/2", copies: 1 }],
  instructions: [{ id: "PROTEST_PAYMENT", description: "Protest for non payment" }],
  chargesBorneBy: "BYAPPLICANT",
  remarks: "",
  ...changes,
});

/** Templates, drafts, and applications in each status at the bank. */
export const applications = stored((): Application[] => {
  const { company, dyeWorks } = parties;
  let last = 5100;
  const application = <Form extends TradeApplication>(
    type: TradeApplicationType,
    status: ApplicationStatus,
    daysAgo: number,
    form: Form,
    userName = "maker",
  ): Application => {
    const id = String(++last);
    return {
      id,
      type,
      status,
      userName,
      companyId: company.id.value,
      applicationNumber: ["TEMPLATE", "DRAFT"].includes(status) ? undefined : `TFA${id}`,
      applicationDate: day(-daysAgo - 1),
      lastUpdatedDate: day(-daysAgo),
      form,
    };
  };
  const lc = "LETTER_OF_CREDIT";
  return [
    application(lc, "TEMPLATE", 30, formOf("1003ILC00041", { state: "TEMPLATE", name: "Cotton from London", visibility: "PRIVATE" })),
    application(
      lc,
      "TEMPLATE",
      12,
      formOf("1003ILC00042", { state: "TEMPLATE", name: "Machines", visibility: "PUBLIC", expiryDate: day(90).slice(0, 10) }),
      "clerk",
    ),
    application(
      lc,
      "DRAFT",
      2,
      formOf("1003ILC00041", { state: "DRAFT", name: "Cotton for winter", expiryDate: "", counterPartyName: "", swiftId: null }),
    ),
    application(lc, "SUBMITTED", 0, formOf("1003ILC00041", { counterPartyName: "Thames Cotton Traders" })),
    application(lc, "IN_PROGRESS", 1, formOf("1003ILC00042", {}), "clerk"),
    application(lc, "APPROVED", 20, formOf("1003ILC00041", {})),
    application(lc, "REJECTED", 25, formOf("1003ILC00044", { partyId: dyeWorks.id })),
    application("BANK_GUARANTEE", "TEMPLATE", 15, {
      ...guarantee(company, "State Textile Board", 300_000),
      state: "TEMPLATE",
      name: "Bids in Chennai",
      visibility: "PRIVATE",
    }),
    application("BANK_GUARANTEE", "DRAFT", 3, {
      ...guarantee(company, "Port of Chennai", 45_000),
      state: "DRAFT",
      name: "Port works",
      bankGuaranteeContract: [],
    }),
    application("BILLS", "TEMPLATE", 9, collection({ state: "TEMPLATE", name: "Sheets for New York", visibility: "PRIVATE" })),
    application("BILLS", "DRAFT", 1, collection({ state: "DRAFT", name: "Second container", counterPartyName: "", instructions: [] })),
    application("BANK_GUARANTEE", "SUBMITTED", 0, guarantee(company, "State Textile Board", 300_000)),
    application("BANK_GUARANTEE", "APPROVED", 60, guarantee(company, "State Textile Board", 500_000)),
    application("BILLS", "REJECTED", 4, collection({ customerRefNo: "INV-8790" })),
  ];
});

const isSaved = ({ status }: Application) => status === "TEMPLATE" || status === "DRAFT";

/** The templates or drafts that a user can start with: their own, and templates that other users of the company share. */
export const savedFor = (user: User, type: TradeApplicationType, state: "TEMPLATE" | "DRAFT"): Application[] =>
  applications.filter(
    ({ type: known, status, userName, companyId, form }) =>
      known === type &&
      status === state &&
      (userName === user.userName || (state === "TEMPLATE" && form.visibility === "PUBLIC" && companyId === user.party.id.value)),
  );

/** Finds a template or draft that the user can change. Refused if it's another user's, or if it has been sent to the bank. */
export function ownSaved(user: User, type: TradeApplicationType, id: string): Application {
  const application = findOrRefuse(
    applications.filter((known) => known.type === type && known.companyId === user.party.id.value),
    id,
  );
  if (application.userName !== user.userName) refuse("PERN_TFA_0001", "This belongs to another user.", 403);
  if (!isSaved(application)) refuse("PERN_TFA_0002", "This has been sent to the bank and can no longer be changed.");
  return application;
}

/** Saves a template or draft, or submits an application. */
export function keepApplication(
  user: User,
  type: TradeApplicationType,
  form: TradeApplication & { state: TradeApplicationState },
): Application {
  const { id: _, ...content } = form;
  const at = now().toISOString();
  const id = digits(8);
  const application: Application = {
    id,
    type,
    status: form.state === "INITIATED" ? "SUBMITTED" : form.state,
    userName: user.userName,
    companyId: user.party.id.value,
    applicationNumber: form.state === "INITIATED" ? `TFA${id}` : undefined,
    applicationDate: at,
    lastUpdatedDate: at,
    form: content,
  };
  applications.push(application);
  return application;
}

/** The applications that a user can follow: those of the company and its linked parties, and the user's own drafts. */
export const followedBy = (user: User): Application[] =>
  applications.filter(({ status, userName, form }) => {
    const { partyId } = form as Partial<LetterOfCredit>;
    const isOurs = partiesOf(user).some(({ id }) => id.value === partyId?.value);
    return status !== "TEMPLATE" && (status === "DRAFT" ? userName === user.userName : isOurs);
  });

/** Issues the contract for an application that the bank has approved, and returns its number. */
const issue: { [Type in TradeApplicationType]?: (form: never) => string } = {
  LETTER_OF_CREDIT: issueLetter,
  BANK_GUARANTEE: issueGuarantee,
  BILLS: issueCollection,
};

/** True if a contract would have expired already. Such contracts aren't issued. */
const isOver = (form: object) => {
  const { expiryDate } = form as { expiryDate?: string };
  return !!expiryDate && expiryDate.slice(0, 10) <= today();
};

/** The bank looks at an application for a day and decides on the next. */
daily(() => {
  for (const application of applications) {
    if (application.status === "SUBMITTED") application.status = "IN_PROGRESS";
    else if (application.status === "IN_PROGRESS" && isOver(application.form)) application.status = "REJECTED";
    else if (application.status === "IN_PROGRESS") {
      application.status = "APPROVED";
      application.contractId = issue[application.type]?.(application.form as never);
    } else continue;
    application.lastUpdatedDate = now().toISOString();
  }
});
