/*
 * Holds the applications for credit and plays the bank's part in processing them. A submitted
 * application waits in the shared list until a daily job moves it to IN_PROGRESS, and on a later
 * day to COMPLETED. On completion, an application for facilities changes the shared credit lines:
 * it amends a line, adds new ones, or both. Loans pass through the same stages but leave the lines
 * as they are. The field `due` drives all this, so an application without it stays where it is.
 */
import type { Amount } from "@/base-models/values";
import type { CreditProcess, FacilityApplication, FacilityDetails, FacilityRequest } from "@/records/credit-applications";
import { inr } from "../../data/amounts";
import { day, months } from "../../data/dates";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { daily, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { stored } from "../../server/state";
import { type CreditLine, debtorsOf, facilityId, facilityTypes, lines } from "./credit-lines";

/** An application of a company for credit. */
export interface Application extends CreditProcess {
  /** The day on which the bank took the last step. It takes the next one at the end of the following day. Missing if there is none. */
  due?: string;
}

/**
 * The module ID tells applications for facilities from those for loans. Samples get this one
 * unless their fields name the other.
 */
export const facilityModule = "QZCFPM";
export const loanModule = "QZCLPM";

/**
 * The fields are spread last so that each sample can replace the defaults. A draft gets no due
 * day, which keeps the daily job from processing it.
 */
const sample = (fields: Partial<Application> & Pick<Application, "refId" | "status" | "type">): Application => ({
  moduleId: facilityModule,
  creationDate: day(-3),
  partyId: parties.company.id,
  payload: { json: {} },
  due: fields.status === "DRAFT" ? undefined : today(),
  ...fields,
});

/**
 * The tenure of two years matches the `months(24)` that samples write into `otherInformation`.
 * Change both together.
 */
const request = (facilityType: string, amount: number, purpose: string): FacilityRequest => ({
  facilityType,
  facilityAmount: inr(amount),
  tenure: { years: 2, months: 0 },
  purpose,
  instructions: "",
  facilityDetailsList: [],
});

const asking = (facilityDescription: string, ...facilityDetailsList: FacilityRequest[]): { json: FacilityApplication } => ({
  json: {
    facilityDetailsModel: { facilityDescription, facilityDetailsList },
    collaterals: [
      {
        collateralType: "PLM",
        collateralCurrency: "INR",
        ownerEstimatedValue: 1_500_000,
        collateralDescription: "Air-jet looms",
        purposeOfCollateral: "Security for the new facility",
        comments: "",
      },
    ],
  },
});

const loan = (purpose: string, amount: number) => ({
  json: {
    loanRequirements: {
      loanAmount: inr(amount),
      tenure: { years: 5, months: 0 },
      instructions: purpose,
      linkedFacilities: [{ facilityId: "WCAP_1", priority: 1, percentage: 100 }],
    },
  },
});

/** Sample applications in different stages. */
export const applications = stored((): Application[] => [
  sample({
    refId: "4100000001",
    status: "DRAFT",
    type: "NEW_FACILITY",
    draftName: "Overdraft for the season",
    amount: inr(900_000),
    otherInformation: `Overdraft for the season~${months(24).slice(0, 10)}`,
    payload: asking("Overdraft for the season", request("ODF", 900_000, "Cotton purchases")),
  }),
  sample({
    refId: "4100000002",
    status: "IN_PROGRESS",
    type: "NEW_FACILITY",
    midOfficeRefNo: "70000002",
    creationDate: day(-9),
    amount: inr(2_000_000),
    otherInformation: `Solar roof~${months(24).slice(0, 10)}`,
    payload: asking("Solar roof", request("PRF", 2_000_000, "Solar panels on the mill")),
  }),
  sample({
    refId: "4100000003",
    status: "SUBMITTED",
    type: "NEW_FACILITY",
    midOfficeRefNo: "70000003",
    creationDate: day(-1),
    amount: inr(750_000),
    payload: asking("Bills of new customers", request("BDS", 750_000, "Discounting of bills")),
  }),
  sample({
    refId: "4200000001",
    moduleId: loanModule,
    status: "DRAFT",
    type: "TermLoan",
    draftName: "Dye house",
    amount: inr(3_500_000),
    payload: loan("A second dye house", 3_500_000),
  }),
  sample({
    refId: "4200000002",
    moduleId: loanModule,
    status: "SUBMITTED",
    type: "EquipmentFinancingLoan",
    midOfficeRefNo: "71000002",
    amount: inr(1_250_000),
    payload: {
      json: {
        ...loan("Two knitting machines", 1_250_000).json,
        requestType: "EquipmentFinancingLoan",
        businessDetails: {
          businessNature: "MANUFACTURING",
          turnoverCurrency: "INR",
          operatingProfit: 2_400_000,
          netProfit: 1_600_000,
          balanceSheetSize: 30_000_000,
          licenseNumber: "",
        },
        equipmentDetails: {
          machineryType: "Circular knitting machine",
          machineDetails: "34 inches, 96 feeders",
          yearOfManufacture: 2025,
          purchaseDate: null,
          manufacturer: "Nilgiri Machine Works",
          modelNumber: "NK-34",
          purpose: "Knitted fabrics",
          assetValue: inr(1_600_000),
          remarks: "",
        },
      },
    },
  }),
]);

/** The applications of the companies whose credit a user may see. */
export const applicationsOf = (user: User): Application[] => applications.filter(({ partyId }) => debtorsOf(user).has(partyId.value));

/**
 * Adds an application that was submitted to the bank. The bank starts to process it at the end of the next day, and decides on it a day
 * later.
 */
export function submit(
  fields: Pick<Application, "partyId" | "moduleId" | "type" | "amount" | "payload" | "otherInformation">,
): Application {
  // The given fields are spread first, so that the reference numbers, status and dates set here
  // win over any of the same name.
  const application: Application = {
    ...fields,
    refId: digits(10),
    midOfficeRefNo: digits(8),
    status: "SUBMITTED",
    creationDate: day(0),
    due: today(),
  };
  applications.push(application);
  return application;
}

/**
 * Missing parts count as zero: 1 year and 6 months give 18, and 2 years alone give 24.
 */
const inMonths = ({ tenure }: Pick<FacilityRequest, "tenure">) => 12 * (tenure.years ?? 0) + (tenure.months ?? 0);

/** Creates the credit line that was applied for, and all lines below it. */
function grant({ partyId }: Application, { facilityType, facilityDetailsList, ...wanted }: FacilityRequest, above?: CreditLine): void {
  // The `!` relies on the applicant being one of the known parties. Both ways of submitting take
  // the party from there or from an existing line.
  const party = Object.values(parties).find(({ id }) => id.value === partyId.value)!;
  // Counts the lines with this ID over all companies. The first overdraft becomes ODF_1 and the
  // next one ODF_2, whoever owns them. Removing lines could therefore hand out a number twice.
  const serialNumber = String(1 + lines.filter(({ lineId }) => lineId === facilityType).length);
  // The facility type serves as the line ID. Without a line above, this becomes a main line with
  // no parent. The tenure runs from today.
  const line: CreditLine = {
    partyId,
    partyName: party.personalDetails.fullName,
    name: facilityTypes.find(({ facilityTypeCode }) => facilityTypeCode === facilityType)!.facilityTypeDescription,
    mainLine: above?.lineId ?? "MAIN",
    parent: above && facilityId(above),
    lineId: facilityType,
    serialNumber,
    startDate: day(0),
    expiryDate: months(inMonths(wanted)),
    revolving: true,
    lineAmount: wanted.facilityAmount as Amount,
    blocked: 0,
    facilityType,
    funded: !["BGT", "LCF"].includes(facilityType),
    reviewFrequency: "YEARLY",
    nextReviewDate: months(12),
    pools: [],
    covenants: [],
    drawings: [],
  };
  // The line has to be in the list before those below it are created. If an overdraft is requested
  // below an overdraft, the upper one is ODF_1 and the count then gives ODF_2 to the lower. The
  // other way round, the lower would also be ODF_1 and so its own parent, and walking down the
  // hierarchy would never end.
  lines.push(line);
  for (const below of facilityDetailsList) grant({ partyId } as Application, below, line);
}

/** The amount of a facility after an amendment. It stays the same if the amendment has no amount. */
export const amountAfter = (
  { facilityAmount }: NonNullable<FacilityDetails["amendment"]>,
  { lineAmount }: Pick<CreditLine, "lineAmount">,
): Amount => (facilityAmount.amount == null ? lineAmount : (facilityAmount as Amount));

function carryOut(application: Application): void {
  const { facilityDetailsModel } = application.payload.json as FacilityApplication;
  if (!facilityDetailsModel) return; // a loan is paid out by a branch
  const { amendment, facilityDetailsList } = facilityDetailsModel;
  // Stays undefined for a new facility, because no facility ID equals undefined. The company is
  // compared as well, so that an application can't change the line of another one.
  const amended = lines.find((line) => facilityId(line) === amendment?.facilityId && line.partyId.value === application.partyId.value);
  if (amendment && amended) {
    amended.lineAmount = amountAfter(amendment, amended);
    // The tenure of an amendment extends the line from its present expiry date, not from today: 6
    // months on a line that ends on 15 June move it to 15 December. A line without an expiry date
    // stays without one.
    if (amended.expiryDate) amended.expiryDate = months(inMonths(amendment), new Date(amended.expiryDate));
  }
  // New facilities go below the amended line, or become main lines if the application amends none.
  for (const wanted of facilityDetailsList) grant(application, wanted, amended);
}

// Takes at most one step per application and run. One that was submitted on the 3rd is skipped
// while it is still the 3rd. A run on the 4th sets it to IN_PROGRESS and makes it due on the 4th,
// so only a run on the 5th or later completes it.
daily(() => {
  for (const application of applications) {
    if (!application.due || application.due >= today()) continue;
    if (application.status === "IN_PROGRESS") {
      carryOut(application);
      application.status = "COMPLETED";
      // Ends the processing. With a due day left, a later run would take the other branch and put
      // the completed application back to IN_PROGRESS.
      application.due = undefined;
    } else {
      application.status = "IN_PROGRESS";
      application.due = today();
    }
  }
});
