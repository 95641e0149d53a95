/*
 * Shows how an application ended once it has been sent, or that it still waits for the primary
 * applicant. The view model asks the bank for the outcome, then marks the shared `application` as
 * submitted and the journey as ended. The page turns the outcome into banners, a table and a list
 * of next steps. Its texts depend mainly on whether an account exists, whether that account still
 * needs money and whether other applicants have yet to act.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { AppliedCardAccount } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as statuses } from "@/resources/nls/submission-status";
import { isUnfunded } from "../account-funding/model";
import type { Preferences } from "../account-holder/model";
import type { OfferedPreferences } from "../account-holder/offered-model";
import { type Application, coApplicant, fetchJoined, isSubmitted, uninvited } from "../application";
import type { Journey } from "../journey-model";
import { goHome, trackApplication } from "../leave";
import { fetchOutcome, type SubmissionOutcome } from "../submission";
import { Invite } from "../user-creation/invite";
import { nls as submitted } from "./application-status.texts";
import { nls } from "./texts";

interface Result extends SubmissionOutcome {
  /** True if the primary applicant has submitted the application. */
  submitted: boolean;
  /** True if the customer still has to pay in the first deposit. */
  unfunded?: boolean;
}

/**
 * Returns the whole account number, as the customer can't transfer money to a masked one. If the bank identifies accounts by another key,
 * this stays hidden.
 */
const inFull = ({ value, displayValue }: Identifier) =>
  /^\d+$/.test(value) && value.endsWith(displayValue.replace(/^x+/i, "")) ? value : displayValue;

const submissionConfirmation = ({ rootModel: journey }: ComponentParams<object, Journey>) => {
  const { application } = journey;
  return viewModel({
    journey,
    outcome: reading(
      async (): Promise<Result> => {
        // The bank is asked only if the application isn't marked yet, e.g. for a co-applicant who
        // gets here while the primary applicant may have submitted it elsewhere.
        const submitted = application.submitted || (await isSubmitted(application));
        if (!submitted) return { submitted };
        // Both requests run at the same time. The second one's result is dropped, and it's wrapped
        // so that the outcome can still be shown without it.
        const [outcome] = await Promise.all([fetchOutcome(application), unlessFailed(() => fetchJoined(application))]);
        // Funding is asked about only if there is an account, and a missing answer counts as
        // funded. `submitted` comes after the spread, so a field of that name in the outcome can't
        // replace it.
        return { ...outcome, submitted, unfunded: !!outcome.accountId && !!(await unlessFailed(() => isUnfunded(application))) };
      },
      ({ submitted }) => {
        // `||=` can only turn the flags on: a later reading that returns false leaves the
        // application submitted and the journey ended.
        application.submitted ||= submitted;
        journey.ended ||= submitted;
      },
    ),
  });
};

/** True if a new account needs a first deposit. Some offers don't require one. */
const needsDeposit = ({ offer }: Application): boolean => offer?.terms?.minimumInitialDepositAmount?.amount !== 0;

/** Returns the text about the application's status. Undefined if it has none. */
function statusOf(application: Application, { accountId, applicationStatus, submissionStatus }: SubmissionOutcome): string | undefined {
  // An empty status counts as missing here, so the submission's own status takes its place.
  const status = applicationStatus || submissionStatus;
  // An open account goes before any status. Without an offer the minimum amount is undefined,
  // which differs from 0, so a deposit is assumed.
  if (accountId) return needsDeposit(application) ? nls.status : submitted.ACCOUNT_OPENING_DONE;
  if (!status) return undefined;
  // If both bundles have a text for the same status, the one from `submitted` wins, as it is
  // spread last.
  return format(nls.refstatus, { applicationStatus: valueAsText(status, { options: optionsOf({ ...statuses, ...submitted }) }) });
}

/** Returns the texts about the next steps, which depend on the outcome. */
function nextSteps({ application, entered }: Journey, { accountId, unfunded }: Result): readonly string[] {
  const needed = needsDeposit(application);
  const { debitCardRequired, card: debitCard } = entered<Partial<Preferences & OfferedPreferences>>("account-holder") ?? {};
  const hasCard = debitCardRequired || debitCard?.productIdent;
  const { cardDeliveryMode } = entered<AppliedCardAccount>("card-account") ?? {};
  const card = cardDeliveryMode === "BRANCH" ? nls.cardAtBranch : nls.cardRefMsg1;
  const access = needed ? [nls.refMsg2] : [];
  // Looked up for every product, but used only while there is no account. Each product class needs
  // a list here, even an empty one, because the result is spread.
  const onceDecided = { CREDIT_CARD: [card], CASA: access, TERM_DEPOSITS: access, LOANS: [] }[application.productClassName];
  const deposit = [...(unfunded ? [nls.payIn] : []), nls.msg1];
  // With a minimum of 0 and an account that is still unfunded, `needed || !unfunded` is false, so
  // the customer reads nothing about a deposit. With a minimum of 0 and an account that isn't
  // unfunded, only `msg1` is added.
  const steps = accountId
    ? [...(needed || !unfunded ? deposit : []), nls.msg2, ...(hasCard ? [nls.msg3] : [])]
    : [nls.refMsg1, ...onceDecided];
  return [...steps, nls.trackMsg1];
}

/** The last page of an application, with the reference number. */
export default screen(
  submissionConfirmation,
  ({ journey, outcome }) => {
    const { application } = journey;
    const { offer, productDescription, userId, applicants, submitted } = application;
    // The reader is the co-applicant if one is using the page, otherwise the first applicant. They
    // are greeted by name and don't count among the people still awaited.
    const reader = coApplicant(application) ?? applicants[0];
    const { firstName } = reader ?? {};
    return (
      <>
        <Loaded reading={outcome}>
          {(result) => {
            if (!submitted)
              return (
                <OutcomeBanner outcome="pending" title={nls.finished}>
                  {nls.primarySubmits}
                </OutcomeBanner>
              );
            const { accountId, applicationId = application.applicationId, submissionStatus } = result;
            // Example: Vikas reads this and Leena, a new applicant, has no `partyId` yet, so
            // `waits` is true. Once she has one, or an account is open, it's false.
            const waits = !accountId && applicants.some((one) => one !== reader && one.newApplicant && !one.partyId);
            // Needs a `partyId` for everyone, while `waits` needs someone without one, so the two
            // banners can't appear together.
            const waitsAgain = submissionStatus === "SUBMISSION_COMPLETED_JOINT_PENDING" && applicants.every(({ partyId }) => partyId);
            return (
              <>
                <OutcomeBanner title={firstName ? format(nls.thankNoteName, { firstName }) : nls.thankNote}>
                  {accountId
                    ? format(nls.congratsMsg, { offerName: (offer?.offerName ?? productDescription)?.replace(/ Account$/, "") })
                    : !waits && !waitsAgain && nls.applicationSubmittedAndUnderReview}
                </OutcomeBanner>
                {waits && (
                  <OutcomeBanner outcome="pending" title={nls.waits}>
                    {uninvited(application).length ? nls.sendLink : nls.linkSent}
                  </OutcomeBanner>
                )}
                {waitsAgain && (
                  <OutcomeBanner outcome="pending" title={nls.waitsAgain}>
                    {nls.linkSent}
                  </OutcomeBanner>
                )}
                {submissionStatus === "DOCUMENTS_MISSING" && (
                  <OutcomeBanner outcome="pending" title={nls.needsPapers}>
                    {nls.sendPapers}
                  </OutcomeBanner>
                )}
                <PageSection>
                  <Rows
                    rows={[
                      { label: nls.appRefNo, value: applicationId },
                      { label: nls.accNo, value: accountId && (result.unfunded ? inFull(accountId) : accountId) },
                      { label: nls.statusLabel, value: statusOf(application, result) },
                    ]}
                  />
                </PageSection>
                <PageSection heading={nls.nxtSteps}>
                  <ul>
                    {nextSteps(journey, result).map((text) => (
                      <li key={text}>{text}</li>
                    ))}
                  </ul>
                </PageSection>
              </>
            );
          }}
        </Loaded>
        {uninvited(application).map((applicant) => (
          <Invite key={applicant.applicantId} application={application} applicant={applicant} />
        ))}
        <Group mt="md">
          <CallButton onClick={() => trackApplication(userId)}>{origination.common.trackApplication}</CallButton>
          <CallButton variant="default" onClick={() => goHome(userId)}>
            {origination.common.homepage}
          </CallButton>
        </Group>
      </>
    );
  },
  { reads: "outcome" },
);
