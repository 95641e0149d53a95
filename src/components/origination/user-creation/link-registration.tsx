/*
 * Lets a person who was sent a link take part in an application. Reading `opening` finds out who
 * is there and fetches the invitation, and its result selects the view: terms to agree to for
 * existing users, a form for new ones, or a notice if the link can't be used. Joining and
 * registering both pass through `agree`, which sets `isRegistered` only after the request has
 * succeeded. If the application has changed meanwhile, `agree` reads `opening` again and the user
 * is back at the terms.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { Rows } from "@/framework/elements/api/display/rows";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { returnHere } from "@/framework/session/sign-out";
import { signedInUser } from "@/framework/session/signed-in-user";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as service } from "@/resources/nls/service-base";
import { goHome, logIn, trackApplication } from "../leave";
import { nls as product } from "../product.texts";
import { type Credentials, createCredentials, type EmailCheck } from "./credentials";
import { CredentialsForm } from "./credentials-form";
import { fetchInvitation, type Invitation, joinThroughLink, registerThroughLink } from "./model";
import { nls } from "./texts";

interface Opened {
  /** The signed-in user's ID. Empty for a visitor. */
  userId: string;
  /** Undefined if the link can't be used. */
  invited?: Invitation & { credentials: Credentials };
  /** The reason why there is no application to track, either. */
  closed?: string;
}

const registerByLink =
  (check?: EmailCheck) =>
  ({ params: { notificationId }, dashboard }: ComponentParams<{ notificationId: string }>) => {
    // Kept outside the reading, so that a second read after a change doesn't discard what the user
    // has typed or make them confirm the same e-mail address again.
    let credentials: Credentials | undefined;
    return viewModel({
      isRegistered: false,
      opening: reading(
        async (): Promise<Opened> => {
          const userId = (await signedInUser())?.partyId.value ?? "";
          // Has to come before the invitation is fetched. Once credentials exist, an earlier read
          // has already opened the visitor's session, and a repeated read goes on with it.
          if (!userId && !credentials) await openVisitorSession();
          try {
            const invitation = await fetchInvitation(notificationId);
            // A repeated read brings new terms but keeps the first credentials, so a different
            // `invitation.username` no longer reaches the form.
            credentials ??= createCredentials(invitation.username, { notificationId }, check);
            return { userId, invited: { ...invitation, credentials } };
          } catch (failed) {
            // Only a 4xx answer counts as a statement about the link. A 503 or a failure of
            // another kind is thrown on, so that the reading fails instead of showing a closed
            // invitation.
            if (!(failed instanceof FailedCall) || failed.status < 400 || failed.status >= 500) throw failed;
            const isAnothers = !!userId && failed.status === 403;
            if (isAnothers) returnHere();
            // A signed-in user's 403 and anyone's 404 get a text of their own. For the rest, such
            // as a visitor's 403, `closed` stays undefined and the screen offers to track the
            // application.
            const closed = isAnothers ? product.alreadyRegisteredMsg : failed.status === 404 ? nls.linkGone : undefined;
            return { userId, closed }; // the bank's own message has already been shown
          }
        },
        ({ userId, invited }) => {
          if (userId || invited?.isUser) dashboard.headerName = nls.invitation; // existing users don't have to register
        },
      ),
      /**
       * Waits for the request by which the user takes part. If the application has changed since it was shown, the user sees the changes
       * first and has to agree again.
       */
      async agree(call: Promise<unknown>) {
        try {
          await call;
        } catch (failed) {
          // Status 412 means that the precondition failed: the application is no longer the one
          // that was shown. Other failures go on to the caller, and `isRegistered` stays false.
          if (!(failed instanceof FailedCall) || failed.status !== 412) throw failed;
          // Awaited first, so that the new terms are there by the time the message says that they
          // are shown.
          await this.opening.read();
          closeNotificationMessages("error");
          return showMessages(null, [service.changedShown], "INFO");
        }
        closeNotificationMessages("info"); // the user has already read about the earlier changes
        this.isRegistered = true;
      },
      async registerUser({ entered }: Credentials) {
        await this.agree(registerThroughLink(entered, notificationId));
        // `agree` also returns normally after a 412, so its return alone doesn't prove success.
        // The password is cleared only once the user is registered. After a change it stays, and
        // the user can agree again without retyping it.
        if (this.isRegistered) entered.password = "";
      },
      join() {
        return this.agree(joinThroughLink(notificationId));
      },
    });
  };

const TrackButton = ({ userId }: { userId: string }) => (
  <Button size="md" mt="md" onClick={() => trackApplication(userId)}>
    {origination.common.trackApplication}
  </Button>
);

/** The terms of the application that an invited person agrees to. */
const Terms = ({ invited }: { invited: Invitation }) => {
  // The defaults serve banks that return only `username` and `productGroupName`. Such an
  // invitation counts as a loan without other applicants, so the help is `takingOver`. `together`
  // matters only if there are others: a `CASA` product with one other applicant gives
  // `sharingAccount`, a loan gives `takingPart`.
  const { others = [], productClass = "LOANS", requestedAmount, requestedTenure, purpose } = invited;
  const together = ["CASA", "TERM_DEPOSITS"].includes(productClass) ? nls.sharingAccount : nls.takingPart;
  return (
    <FormSection help={others.length ? together : nls.takingOver}>
      <Rows
        rows={[
          { label: nls.others, value: others.join(", ") },
          { label: origination.common.amount, value: requestedAmount },
          { label: origination.common.tenure, value: tenureText(requestedTenure) },
          { label: nls.purpose, value: purpose },
        ]}
      />
    </FormSection>
  );
};

/** Creates the screen that opens from the link that an applicant was sent. `check` says how the market checks e-mail addresses. */
export const linkRegistration = (check?: EmailCheck) =>
  screen(
    registerByLink(check),
    ({ opening, isRegistered, registerUser, join }) => (
      <Loaded reading={opening}>
        {({ userId, invited, closed }) => {
          // Checked first, because `opening` still holds the invitation after success and the form
          // would otherwise appear again.
          if (isRegistered)
            return (
              <>
                <OutcomeBanner title={userId ? nls.joined : nls.sucessRegistrationViaLink}>{!userId && nls.trackMsgViaLink}</OutcomeBanner>
                <TrackButton userId={userId} />
              </>
            );
          // Has to precede the check of `invited`, as a closed result has no invitation either and
          // its reason would be lost.
          if (closed)
            return (
              <EmptyState title={closed}>
                <Button onClick={() => goHome(userId)}>{origination.common.homepage}</Button>
              </EmptyState>
            );
          if (!invited)
            // An applicant who opens the link again is already registered.
            return (
              <EmptyState title={nls.trackStatus} text={userId ? undefined : nls.trackMsgViaLink}>
                <TrackButton userId={userId} />
              </EmptyState>
            );
          const { productGroupName, credentials } = invited;
          // Both kinds of existing user see the same terms. A signed-in one joins with the button,
          // while a visitor is taken to the login and can respond only afterwards.
          if (userId || invited.isUser)
            return (
              <FormPage
                heading={productGroupName}
                submit={userId ? nls.takePart : origination.common.login}
                onSubmit={userId ? join : logIn}
                onCancel={null}
                more={
                  <CallButton variant="default" size="md" onClick={() => goHome(userId)}>
                    {nls.notTakePart}
                  </CallButton>
                }
              >
                {!userId && <p>{nls.signInToAnswer}</p>}
                <Terms invited={invited} />
              </FormPage>
            );
          // Visitors also get here if the bank doesn't return `isUser`, so the form keeps a login
          // button for those who already have a user.
          return (
            <CredentialsForm
              credentials={credentials}
              heading={productGroupName}
              help={[nls.trackMsgViaLink]}
              onRegister={() => registerUser(credentials)}
              more={
                // Existing users log in first, and then respond.
                <Button variant="default" size="md" onClick={logIn}>
                  {origination.common.login}
                </Button>
              }
            >
              <Terms invited={invited} />
            </CredentialsForm>
          );
        }}
      </Loaded>
    ),
    { heading: nls.headerName, reads: "opening" },
  );
