/*
 * Takes in applications for facilities, amendments and loans, from draft to submission. Saving a
 * draft only derives its summary, so it may be incomplete; the three submitting routes check the
 * content before they pass it to `submit`. Requested facilities are checked as a tree, each
 * against the limits of the one above it, and an amendment also against the existing line. The
 * checks rely on `refuse` ending the request, since the code after them uses values that they have
 * ruled on. Summaries of amount and end date are derived here for lists and approvals alike.
 */
import type { Amount, Identifier } from "@/base-models/values";
import type { CreditApplication, FacilityApplication, FacilityDetails, FacilityRequest } from "@/records/credit-applications";
import { reached } from "../access/data/resource-access";
import { contents } from "../data/contents";
import { day, months } from "../data/dates";
import { parties } from "../data/parties";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { discard, done, findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, remove, task } from "../server/resource";
import { recordOf } from "../server/shape";
import { type Application, amountAfter, applications, applicationsOf, facilityModule, loanModule, submit } from "./data/applications";
import { type CreditLine, debtorsOf, facilityId, facilityTypes, lines, linesOf, utilizedOf, worthIn } from "./data/credit-lines";
import { loanProducts } from "./data/loan-products";

/**
 * Lists do without the payload, and `due` is internal to the simulated processing.
 */
const listed = ({ payload, due, ...application }: Application) => application;

/**
 * Both changing and deleting go through here, which limits them to drafts that the user may see.
 */
function draftOf(user: User, refId: string): Application {
  const draft = findOrRefuse(applicationsOf(user), refId, "refId");
  if (draft.status !== "DRAFT") refuse("PERN_PRM_0001", "This application has been sent to the bank and can no longer be changed.");
  return draft;
}

/** The last day of a facility with this tenure, counted from a given day or from today. */
const endOf = ({ tenure }: Pick<FacilityRequest, "tenure">, from?: string) =>
  months(12 * (tenure?.years ?? 0) + (tenure?.months ?? 0), from ? new Date(from) : undefined).slice(0, 10);

type Amendment = NonNullable<FacilityDetails["amendment"]>;

/**
 * An amendment without an amount keeps the present one, so it counts as a change only if it has a
 * tenure. A line of 6,000,000 amended to 6,000,000 with 0 years and 0 months is unchanged.
 */
const changes = (amendment: Amendment, line: Pick<CreditLine, "lineAmount">): boolean =>
  amountAfter(amendment, line).amount !== line.lineAmount.amount || !!amendment.tenure.years || !!amendment.tenure.months;

/** Returns the details of an application for a facility that lists show. */
function summaryOf({ facilityDetailsModel: details }: FacilityApplication): Pick<Application, "amount" | "otherInformation"> {
  // A draft may have no details yet. The empty object then adds nothing where it is spread.
  if (!details) return {};
  const { facilityDetailsList, facilityDescription } = details;
  const amended = lines.find((line) => facilityId(line) === details.amendment?.facilityId);
  // If the facility itself stays the same, the application is for new ones below it.
  const amendment =
    amended && changes(details.amendment!, amended)
      ? { ...details.amendment!, facilityAmount: amountAfter(details.amendment!, amended) }
      : undefined;
  // The amendment or the first requested facility sets the currency and, further down, the end
  // date for the whole summary.
  const wanted = amendment ?? facilityDetailsList[0];
  if (!wanted?.facilityAmount.amount) return { otherInformation: facilityDescription };
  const { currency } = wanted.facilityAmount;
  // An amendment shows its new total, not the difference: raising 6,000,000 to 7,000,000 gives
  // 7,000,000. For new facilities, the top level is added up, so 900,000 and 750,000 give
  // 1,650,000. Those nested below are left out, as they are part of the one above.
  const amounts = amendment ? [amendment.facilityAmount] : facilityDetailsList.map(({ facilityAmount }) => facilityAmount);
  const amount = amounts.reduce((sum, one) => sum + (one.amount ? worthIn(currency, one as Amount).amount : 0), 0);
  // An amendment extends the existing expiry date, while a new facility runs from today. If the
  // amended line has no expiry date, there is no end date to show.
  const expiryDate = amendment ? amended?.expiryDate && endOf(amendment, amended.expiryDate) : endOf(wanted);
  // Empty parts are removed first, so that no stray separator remains. With both, the result looks
  // like `Solar roof~2028-05-14`.
  return { amount: { amount, currency }, otherInformation: [facilityDescription, expiryDate].filter(Boolean).join("~") };
}

/** Returns the details that approvals lists show, so that approvers can decide. */
const wanted = ({ body }: { body: FacilityApplication }) => ({ amount: summaryOf(body).amount });

const loanSummary = ({ loanRequirements }: { loanRequirements?: { loanAmount?: Amount } }): Pick<Application, "amount"> =>
  loanRequirements?.loanAmount?.amount ? { amount: loanRequirements.loanAmount } : {};

/** Refuses documents that the company hasn't uploaded itself. */
function checkDocuments(user: User, { applicantDetails }: CreditApplication): void {
  // A document has to match by ID and belong to the user's own company. An entry without an ID
  // matches nothing and is refused too.
  for (const { contentId } of applicantDetails?.applicantDetailsDocument ?? [])
    if (!contents.some((content) => content.contentId.value === contentId?.value && content.owner === user.party.id.value))
      refuse("PERN_PRM_0002", "A document is missing. Please upload it again.");
}

/** The company that applies: the one that the application names, or the user's own. Refused if the user can't see its credit. */
function applicantOf(user: User, { partyDemographics }: CreditApplication): Identifier {
  // The default applies only if the application names no party at all.
  const { partyId = user.party.id.value } = partyDemographics ?? {};
  if (!debtorsOf(user).has(partyId)) refuse("PERN_PRM_0018", "You can't apply for this company.", 403);
  // Returns the identifier of the stored party rather than the text from the request.
  return Object.values(parties).find(({ id }) => id.value === partyId)!.id;
}

function checkCollaterals({ collaterals = [] }: CreditApplication): void {
  // Written as "not above zero" because missing or unreadable values become NaN. NaN fails every
  // comparison, so a test for `<= 0` would let it pass.
  if (collaterals.some(({ ownerEstimatedValue }) => !(Number(ownerEstimatedValue) > 0)))
    refuse("PERN_PRM_0003", "Collateral must have a value above zero.");
}

/** The largest amount and the last day that a facility allows for those below it. */
interface Above {
  amount: Amount;
  /**
   * A day such as `2028-05-14`, compared as text. `9999` stands for no limit, since it sorts after
   * any date with a four-digit year up to 9998.
   */
  until: string;
}

function checkBelow({ amount, until }: Above, wanted: Above): void {
  // Converts to the currency of the upper facility first, so that 5,000 dollars aren't measured as
  // 5,000 rupees. An equal amount is allowed.
  if (worthIn(amount.currency, wanted.amount).amount > amount.amount)
    refuse("PERN_PRM_0019", "A facility can't be larger than the one above it.");
  if (wanted.until > until) refuse("PERN_PRM_0020", "A facility can't run longer than the one above it.");
}

/**
 * Goes down the tree, and each facility becomes the limit for those directly below it. Every one
 * is measured on its own. Without `above`, only its own entries are checked.
 */
function checkRequest({ facilityType, facilityAmount, tenure, facilityDetailsList = [] }: FacilityRequest, above?: Above): void {
  if (!facilityTypes.some(({ facilityTypeCode }) => facilityTypeCode === facilityType))
    refuse("PERN_PRM_0004", "There is no such type of facility.");
  if (!(Number(facilityAmount?.amount) > 0)) refuse("PERN_PRM_0005", "A facility needs an amount above zero.");
  if (!tenure?.years && !tenure?.months) refuse("PERN_PRM_0006", "Please enter how long you need the facility.");
  // Has to come after the checks of amount and tenure, because the facilities below are compared
  // with these values.
  const own = { amount: facilityAmount as Amount, until: endOf({ tenure }) };
  if (above) checkBelow(above, own);
  for (const below of facilityDetailsList) checkRequest(below, own);
}

const application = recordOf<FacilityApplication>("facilityDetailsModel");

function checkFacilities(user: User, body: FacilityApplication, above?: Above) {
  // The `!` checks nothing at run time, so callers have to make sure that the details are there.
  const details = body.facilityDetailsModel!;
  for (const wanted of details.facilityDetailsList ?? []) checkRequest(wanted, above);
  checkCollaterals(body);
  checkDocuments(user, body);
  return details;
}

/**
 * Checks a change of a facility, and returns the company that has it. Users also need access to amend the facility, or to apply for others
 * below it.
 */
function checkAmendment(user: User, body: FacilityApplication): Identifier {
  const amendment = body.facilityDetailsModel?.amendment;
  const reachable = linesOf(user);
  const line = reachable.find((one) => facilityId(one) === amendment?.facilityId);
  // Lines that the user can't see get the same answer as those that don't exist. From here on,
  // both values are known to be present.
  if (!amendment || !line) refuse("PERN_PRM_0007", "There is no such facility.", 404);
  // The facility as it would be after the change. New facilities below it are measured against
  // this: if 800,000 is raised to 1,000,000, a new one of 900,000 fits in the same application.
  const after = { amount: amountAfter(amendment, line), until: line.expiryDate ? endOf(amendment, line.expiryDate) : "9999" };
  const { facilityDetailsList } = checkFacilities(user, body, after);
  // Only applications that the bank has received count. Several drafts for the same facility can
  // exist side by side.
  const isUnderWay = ({ payload, status }: Application) =>
    ["SUBMITTED", "IN_PROGRESS"].includes(status) &&
    (payload.json as FacilityApplication).facilityDetailsModel?.amendment?.facilityId === amendment.facilityId;
  if (applicationsOf(user).some(isUnderWay)) refuse("PERN_PRM_0016", "The bank is still processing another change to this facility.");
  const { amount, currency } = after.amount;
  // The currency has to stay the same, which also makes the next comparison valid, as the used
  // amount is in the currency of the line.
  if (currency !== line.lineAmount.currency || !(Number(amount) > 0)) refuse("PERN_PRM_0005", "A facility needs an amount above zero.");
  // What is used includes the lines below. With 1,450,000 drawn, the letters of credit can be cut
  // to exactly that amount, but not to 1,400,000.
  if (amount < utilizedOf(line).amount) refuse("PERN_PRM_0008", "More than this amount is already used.");
  const isChanged = changes(amendment, line);
  // A main line has no parent, so nothing is found and no upper limit applies.
  const above = reachable.find((one) => facilityId(one) === line.parent);
  // Skipped if the facility itself stays the same and only gets new ones below it. The expiry date
  // is cut to the day, to match the format of the other side.
  if (above && isChanged) checkBelow({ amount: above.lineAmount, until: above.expiryDate?.slice(0, 10) ?? "9999" }, after);
  if (!isChanged && !facilityDetailsList.length) refuse("PERN_PRM_0009", "Nothing was changed.");
  const tasks = reached("CF", user.party.id.value, user).find(({ attributeId }) => attributeId === facilityId(line))?.taskIds;
  // Changing the facility and adding others below it are separate permissions. Where tasks are
  // found for the line, an application that does both needs both, and one that only adds
  // facilities needs just the second.
  if (tasks && isChanged && !tasks.includes("CF_N_AMD")) refuse("PERN_PRM_0010", "You can't amend this facility.", 403);
  if (tasks && facilityDetailsList.length && !tasks.includes("CF_N_SUB"))
    refuse("PERN_PRM_0011", "You can't request facilities below this one.", 403);
  return line.partyId;
}

const sent = ({ refId, midOfficeRefNo }: Application) => ({ refId, midOfficeRefNo });

export default by(
  ["CORP"],
  [
    get("processManagement", ({ query, user }) => ({
      processManagementDTOs: where(applicationsOf(user), query, "moduleId", "status", "partyId").map(listed),
    })),
    get("processManagement/{refId}", ({ user, refId }) => {
      // Unlike the list, this keeps the payload, so that a draft can be opened again.
      const { due, ...found } = findOrRefuse(applicationsOf(user), refId, "refId");
      return { processManagementDTO: found };
    }),
    get("ext/v1/credit-facility/{partyId}/applications", ({ user, partyId }) => {
      if (partyId !== user.party.id.value) refuse("PERN_PRM_0017", "You have no access to this company's applications.", 403);
      // Leaves out loans, drafts and completed applications.
      const isPending = ({ moduleId, status, partyId: { value } }: Application) =>
        moduleId === facilityModule && value === partyId && ["SUBMITTED", "IN_PROGRESS"].includes(status);
      return { jsonNode: { data: { pendingApplicationModelList: applications.filter(isPending).map(listed) } } };
    }),
    post(
      "processManagement",
      { "refId?": "text", draftName: "text", moduleId: "text", "type?": "text", payload: { json: "record" } },
      ({ user, body: { refId, type = "", ...body } }) => {
        // The two kinds of payload have different shapes, so the module decides how to read the
        // amount.
        const summary = body.moduleId === loanModule ? loanSummary(body.payload.json) : summaryOf(body.payload.json);
        // The summary is spread after the body, so the derived amount wins. The creation date
        // moves to today on each save.
        const fields = { ...body, type, ...summary, creationDate: day(0) };
        // Updates the stored draft in place. Its reference, status and company stay as they are,
        // because `fields` contains none of them.
        if (refId) return void Object.assign(draftOf(user, refId), fields);
        // The applicant is checked while the object is built, so a refusal leaves no draft behind.
        const draft: Application = { ...fields, refId: digits(10), status: "DRAFT", partyId: applicantOf(user, body.payload.json) };
        applications.push(draft);
      },
    ),
    remove("processManagement/{refId}", ({ user, refId }) => {
      // `draftOf` runs first and refuses anything that isn't a draft, before something is removed.
      discard(applications, draftOf(user, refId).refId, "refId");
      return { status: done };
    }),
    get("ext/v1/qzclpm/listDataSegments/{productCode}/LoanOrig", ({ productCode }) => ({
      jsonNode: loanProducts[productCode] ?? refuse("PERN_PRM_0013", "There is no such loan.", 404),
    })),
    task(
      "CF_N_NEW",
      "Apply for New Facility",
      post("ext/v1/credit-facility/applications", application, ({ user, body }) => {
        if (!checkFacilities(user, body).facilityDetailsList?.length) refuse("PERN_PRM_0014", "Please request at least one facility.");
        // The arguments are evaluated before `submit` runs, so an applicant who is refused adds
        // nothing to the list.
        return sent(
          submit({
            partyId: applicantOf(user, body),
            moduleId: facilityModule,
            type: "NEW_FACILITY",
            payload: { json: body },
            ...summaryOf(body),
          }),
        );
      }),
      { lists: wanted },
    ),
    task(
      "CF_N_AMD",
      "Amend Facility",
      post("ext/v1/credit-facility/amendments", application, ({ user, body }) => {
        // The application is filed for the company that owns the facility, whichever one the body
        // names.
        const partyId = checkAmendment(user, body);
        return sent(submit({ partyId, moduleId: facilityModule, type: "AMEND_FACILITY", payload: { json: body }, ...summaryOf(body) }));
      }),
      {
        single: ({ body }) => `ext/v1/credit-facility/amendments?facilityId=${body.facilityDetailsModel?.amendment?.facilityId}`,
        lists: ({ body }) => ({
          amount: summaryOf(body).amount,
          creditAccountName: body.facilityDetailsModel?.amendment?.facilityId,
        }),
      },
    ),
    task(
      "QZCLPM_AF_ILA",
      "Loan Application",
      post(
        "ext/v1/qzclpm/applications",
        recordOf<CreditApplication & { requestType: string; loanRequirements?: { loanAmount?: Amount } }>(
          "requestType",
          "loanRequirements",
        ),
        ({ user, body }) => {
          // Covers a missing amount as well, which becomes NaN and so isn't above zero.
          if (!(Number(body.loanRequirements?.loanAmount?.amount) > 0)) refuse("PERN_PRM_0015", "A loan needs an amount above zero.");
          checkDocuments(user, body);
          return sent(
            submit({
              partyId: applicantOf(user, body),
              moduleId: loanModule,
              type: body.requestType,
              payload: { json: body },
              ...loanSummary(body),
            }),
          );
        },
      ),
      { lists: ({ body }) => loanSummary(body) },
    ),
  ],
);
