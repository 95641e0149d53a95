/*
 * Lets users register, list, view and close complaints about their accounts. Complaints are kept
 * in one shared list, so each route that reads or changes them first checks that the account is
 * the user's own. Fixed tables of natures and subjects feed the choices in the form and also
 * decide which combinations are accepted.
 */
import type { RegisteredComplaint } from "@/records/complaints";
import { accountOf } from "../data/accounts";
import { day } from "../data/dates";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post } from "../server/resource";
import { stored } from "../server/state";

/**
 * The outer keys are sent as broadcodeId and the inner ones as subjectId. A subject is valid only
 * under its own nature. For an unknown nature, the subjects route answers with an empty list
 * instead of a refusal.
 */
const natures: Record<string, { description: string; subjects: Record<string, string> }> = {
  ATM: { description: "ATM", subjects: { ATM1: "Cash not dispensed", ATM2: "Card retained" } },
  SRV: { description: "Branch service", subjects: { SRV1: "Delay in service", SRV2: "Conduct of staff" } },
  CHG: { description: "Charges", subjects: { CHG1: "Charge not explained", CHG2: "Charged twice" } },
  TXN: { description: "Payments", subjects: { TXN1: "A payment that I didn't make", TXN2: "Wrong amount debited" } },
};

const complaints = stored((): RegisteredComplaint[] => [
  {
    accountNo: "100100004121",
    broadcodeId: "ATM",
    subjectId: "ATM1",
    description: "The machine kept 500 rupees",
    state: "1",
    branchOffice: "Station Road",
    complaintRefNO: "CMP4121001",
    nature: "ATM",
    subject: "Cash not dispensed",
    date: day(-40),
    status: "CLOSED",
    closingDate: day(-35),
    custSupportComment: "The amount was credited to your account.",
  },
]);

/** Finds a complaint. Refused if it isn't about one of the user's own accounts. */
function complaintOf(user: User, complaintRefNO: string) {
  const complaint = findOrRefuse(complaints, complaintRefNO, "complaintRefNO");
  // Called for its refusal only; the account itself isn't needed. Without it, a user who knows a
  // reference number could open or close a complaint of someone else.
  accountOf(user, complaint.accountNo);
  return complaint;
}

export default [
  get("cz/v1/registercomplaint/natureofcomplaint", {
    natures: Object.entries(natures).map(([broadcodeId, { description }]) => ({ broadcodeId, description })),
  }),
  get("cz/v1/registercomplaint/natureofcomplaint/{broadcodeId}", ({ broadcodeId }) => ({
    subjects: Object.entries(natures[broadcodeId]?.subjects ?? {}).map(([subjectId, description]) => ({ subjectId, description })),
  })),
  get("cz/v1/registercomplaint/details/{complaintRefNO}", ({ user, complaintRefNO }) => complaintOf(user, complaintRefNO)),
  get("cz/v1/registercomplaint/close/{complaintRefNO}", ({ user, complaintRefNO }) => {
    // This changes the stored complaint itself, so later lists and details show it as closed.
    Object.assign(complaintOf(user, complaintRefNO), { status: "CLOSED", closingDate: now().toISOString() });
    return { status: { result: "SUCCESSFUL" } };
  }),
  get("cz/v1/registercomplaint/{accountNo}", ({ user, accountNo }) => {
    // The list below is filtered by account number alone, so ownership has to be settled first.
    accountOf(user, accountNo);
    return { complaints: complaints.filter((complaint) => complaint.accountNo === accountNo) };
  }),
  post(
    "cz/v1/registercomplaint",
    { accountNo: "text", broadcodeId: "text", subjectId: "text", description: "text", state: "text", branchOffice: "text" },
    ({ user, body }) => {
      accountOf(user, body.accountNo);
      const nature = natures[body.broadcodeId];
      // An unknown nature and a subject of another nature end in the same refusal: ATM with SRV1
      // is refused just like a code that doesn't exist. Once this has passed, the nature is known
      // to exist, which the assertion below relies on.
      const subject =
        nature?.subjects[body.subjectId] ?? refuse("PERN_CMP_0001", "This subject doesn't match the nature of the complaint.");
      const complaintRefNO = `CMP${digits(7)}`;
      // Both checks come before this, so a refused complaint leaves no trace in the list. The
      // descriptions are stored next to their codes, so SRV with SRV1 is kept as "Branch service"
      // and "Delay in service". New complaints go to the front.
      complaints.unshift({ ...body, complaintRefNO, nature: nature!.description, subject, date: now().toISOString(), status: "OPEN" });
      return { complaintRefNO };
    },
  ),
];
