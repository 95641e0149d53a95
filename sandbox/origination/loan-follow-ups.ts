/*
 * Takes the steps that follow a loan offer: reading the offer letter, deciding, choosing how to
 * pay the fees, naming the account for repayment and ordering statements. Each step is stored with
 * the submission under a name of its own. The stage of the submission controls the order: the
 * decision is taken while the bank awaits the offer documents, the other three while it awaits
 * additional information. After each stored step, the submission gets the chance to move on. The
 * account lists that applicants can read are also what a repayment account is checked against.
 */
import { totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { linkedAccounts } from "../accounts/external-banks";
import { accountOf, accountsOf } from "../data/accounts";
import { branches } from "../data/branches";
import { suffices } from "../data/cover";
import type { User } from "../data/users";
import { checkBankCode } from "../places/financial-institutions";
import { enumeration } from "../server/lookup";
import { pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, put } from "../server/resource";
import type { Visit } from "../server/session";
import { listOf, oneOf } from "../server/shape";
import { paperFor } from "./data/documents";
import { feesOf, feesSettled } from "./data/loan-fees";
import { offerOf, wantedOf } from "./data/loan-offers";
import { isOver } from "./data/loan-openings";
import { offerNameOf } from "./data/openings";
import { applicationOf, decisionOf, proceed, stageOf, unfinishedOf } from "./data/progress";
import { keepRecords, ofSubmission, recordsOf, type Submission } from "./data/submissions";
import { detailsOf, summaryOf } from "./data/summaries";

const address = "submissions/{submissionId}/applications/{applicationId}";

interface Place {
  submissionId: string;
  applicationId: string;
  visit: Visit;
}

/**
 * Serves the reads, which don't insist on a certain stage. Steps are stored only after awaiting
 * has let them through.
 */
const found = ({ visit, submissionId, applicationId }: Place) => applicationOf(visit, submissionId, applicationId);

/** The submission of an application, if the bank awaits this action from the caller. */
function awaiting(action: ReturnType<typeof stageOf>["action"], { visit, submissionId, applicationId }: Place): Submission {
  const submission = unfinishedOf(visit, submissionId, applicationId);
  // The action must match exactly. Fees that are sent while the bank still awaits a decision on
  // the offer are refused, for example.
  if (stageOf(submission).action !== action) refuse("PERN_TRK_0002", "The bank isn't expecting this now.");
  return submission;
}

/** Stores what the bank awaits for a loan. With the last of it, the loan is paid out. */
function settle(submission: Submission, step: string, record: object): void {
  // The record has to be stored before proceed runs. The other way round, the submission would be
  // judged without the step that has just been taken.
  keepRecords(submission, step, record);
  proceed(submission);
}

/** How a fee can be paid. */
const collection = { COLLECT: "Pay from my account", CAPITALIZE: "Add to the loan", DEFER: "Pay with the first installment" };
/** Types of bank codes. `codeNetworks` names the network that each belongs to. */
const codeTypes = { IFSC: "IFSC Code", SWIFT: "SWIFT Code" };
const codeNetworks = { IFSC: "INDIA", SWIFT: "BIC" } as const;

/**
 * The currency isn't shown in the lists, but it has to stay in the result because the repayment
 * step compares it with the loan's. An account without a nickname is shown by its product's name,
 * and one with an unknown branch gets no branch name.
 */
const ownAccounts = (user: User) =>
  accountsOf(user, "CSA")
    .filter(({ status }) => status === "ACTIVE")
    .map(({ id, currencyCode, accountNickname, productDTO, branchCode }) => ({
      id,
      currencyCode,
      displayName: accountNickname ?? productDTO.name,
      branchName: branches.find((branch) => branch.id === branchCode)?.branchName,
    }));

/**
 * Has the same shape as ownAccounts, so that the lists and the repayment step can treat both
 * alike. The name of the other bank takes the place of the branch.
 */
const outsideAccounts = (user: User) =>
  linkedAccounts(user)
    .filter(({ type }) => type === "CSA")
    .map(({ id, currencyCode, partyName, bankName }) => ({ id, currencyCode, displayName: partyName, branchName: bankName }));

/** The members of accounts that the bank returns in these lists. */
const listed = (accounts: ReturnType<typeof ownAccounts>) => ({
  accounts: accounts.map((account) => pick(account, "id", "displayName", "branchName")),
});

/** How applicants accept a loan that the bank has offered, and settle its fees, repayment and statements. */
export default [
  by(
    ["RETAIL"],
    [
      get("parties/me/accounts/dda/internal", ({ user }) => listed(ownAccounts(user))),
      get("parties/me/accounts/dda/external", ({ user }) => listed(outsideAccounts(user))),
    ],
  ),
  ofSubmission(
    [
      get(`${address}/offerDocuments`, async (call) => {
        const { submission, application } = found(call);
        // There is no letter before the bank awaits a decision on it. Once a decision exists, the
        // letter remains available although the stage has moved on.
        if (stageOf(submission).action !== "OfferDocuments" && !decisionOf(submission)) return { offerDocuments: [] };
        const { loanSummaryResponse } = summaryOf(submission, application) as { loanSummaryResponse?: object };
        // The rate and the fees come after the summary, so they win over members of the same name.
        // A submission without a loan summary adds nothing at that point, and one without fees
        // leaves their total undefined.
        const documentId = await paperFor(submission, "offer", "Offer Letter", {
          offer: offerNameOf(submission),
          applicants: detailsOf(submission, application).remarks,
          ...loanSummaryResponse,
          interestRate: offerOf(submission)?.interestRate,
          fees: totalsOf(feesOf(submission).map(({ amount }) => amount))[0],
        });
        return { offerDocuments: [{ documentId, title: "Offer Letter" }] };
      }),
      put(`${address}/offers/{status}`, (call) => {
        const { status } = call;
        // The decision is part of the address, where no schema limits it, so it is checked here.
        // The comparison is exact: "accepted" in lower case is refused too.
        if (status !== "ACCEPTED" && status !== "REJECTED") return refuse("PERN_COM_0404", say`There is no decision "${status}".`, 404);
        const decided = decisionOf(found(call).submission);
        // Comes before the check of the stage, so that a second decision is answered with what was
        // decided and not with the general refusal.
        if (decided) refuse("PERN_OFF_0002", say`This offer has been ${decided.status.toLowerCase()}.`);
        const submission = awaiting("OfferDocuments", call);
        // Only acceptance depends on the date. An offer that has expired can still be rejected.
        if (status === "ACCEPTED" && isOver(submission)) refuse("PERN_OFF_0003", "This offer has expired: the loan would already be due.");
        settle(submission, "offerDecision", { status });
      }),
      get(`${address}/fees`, (call) => {
        const { submission } = found(call);
        return { fees: feesOf(submission), account: feesSettled(submission).account };
      }),
      put(
        `${address}/fees`,
        {
          fees: listOf({ id: "text", amount: "amount", collectionType: oneOf("COLLECT", "CAPITALIZE", "DEFER") }),
          "account?": { id: "id", type: oneOf("L") },
        },
        (call) => {
          const { user, body } = call;
          const submission = awaiting("AdditionalInfo", call);
          // A map keeps one choice for each number. If the first of two fees is sent twice, the
          // size is 1 and the next check refuses the call.
          const wanted = new Map(body.fees.map(({ id, collectionType }) => [id, collectionType]));
          const fees = feesOf(submission);
          // Equal size and a choice for every fee together mean that the numbers match exactly: no
          // fee is left out, and no unknown one is added.
          if (wanted.size !== fees.length || !fees.every(({ id }) => wanted.has(id)))
            refuse("PERN_FEE_0001", "Please choose how to pay each fee.");
          // Adds up the bank's own amounts, so the amounts in the body have no influence. If every
          // fee is capitalized or deferred, there is no total, and no account is needed.
          const [due] = totalsOf(fees.filter(({ id }) => wanted.get(id) === "COLLECT").map(({ amount }) => amount));
          if (due) {
            if (!body.account) return refuse("PERN_FEE_0002", "From which account would you like to pay?");
            // The account is looked up among the caller's, with the type CSA and the currency of
            // the total.
            const account = accountOf(user!, body.account.id.value, "CSA", due.currency);
            if (!suffices(account, due.amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
          }
          // Amounts aren't stored, only the choice for each fee. An account that was sent although
          // nothing is to be collected is dropped, because the total is undefined then.
          settle(submission, "fees", {
            fees: body.fees.map(({ id, collectionType }) => ({ id, collectionType })),
            account: due && body.account,
          });
        },
      ),
      get(`${address}/repayment`, (call) => recordsOf(found(call).submission, "repayment") ?? {}),
      put(
        `${address}/repayment`,
        {
          settlementAccountMode: oneOf("OWN", "LINKED_EXTERNAL", "EXTERNAL"),
          account: {
            "id?": "id",
            "accountName?": "text",
            "accountNumber?": "text",
            "institutionCodeType?": oneOf("IFSC", "SWIFT"),
            "institutionCode?": "text",
          },
        },
        (call) => {
          const {
            user,
            body: { settlementAccountMode: mode, account },
          } = call;
          const submission = awaiting("AdditionalInfo", call);
          if (mode === "EXTERNAL") {
            const { accountName, accountNumber, institutionCodeType, institutionCode } = account;
            // The schema leaves all members of the account optional because each mode needs
            // different ones: EXTERNAL needs these four, the other modes only the id. Empty text
            // counts as missing.
            if (!accountName || !accountNumber || !institutionCodeType || !institutionCode)
              return refuse("PERN_REP_0001", "Please enter the account's name and number, and the bank's code.");
            checkBankCode(codeNetworks[institutionCodeType], institutionCode);
          } else {
            const payers = mode === "OWN" ? ownAccounts(user!) : outsideAccounts(user!);
            // If no id was sent, the search compares with undefined and finds nothing, so the call
            // ends in the same refusal as one with a stranger's account.
            const payer = payers.find(({ id }) => id.value === account.id?.value);
            if (!payer) return refuse("PERN_ACC_0001", "This account isn't one of yours.", 404);
            const { currency } = wantedOf(submission).requestedAmount as Amount;
            // Applies to own and linked accounts only. The details of an external account include
            // no currency that could be compared.
            if (payer.currencyCode !== currency) refuse("PERN_REP_0002", say`The loan must be repaid from an account in ${currency}.`);
          }
          settle(submission, "repayment", call.body);
        },
      ),
      get(`${address}/configuration`, (call) => recordsOf(found(call).submission, "configuration") ?? {}),
      put(
        `${address}/configuration`,
        {
          statementRequired: "flag",
          "statementType?": oneOf("ONLINE", "PHYSICAL", "BOTH"),
          "frequency?": oneOf("MONTHLY", "QUARTERLY", "ANNUALLY"),
        },
        (call) => {
          const { statementRequired, statementType, frequency } = call.body;
          // Both details are optional in the schema, since they matter only if statements are
          // wanted. One without the other isn't enough.
          if (statementRequired && !(statementType && frequency))
            refuse("PERN_STM_0001", "How often would you like a statement, and how should we send it?");
          settle(awaiting("AdditionalInfo", call), "configuration", call.body);
        },
      ),
    ],
    { afterwards: true },
  ),
  enumeration("collectionType", collection),
  enumeration("settlementModes", {
    OWN: "My account with the bank",
    LINKED_EXTERNAL: "Linked account at another bank",
    EXTERNAL: "Another account",
  }),
  enumeration("institutioncodetypes", codeTypes),
];
