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
import { nls as generic } from "@/resources/nls/origination-generic";
import { nls as service } from "@/resources/nls/service-base";
import { goHome, logIn, trackApplication } from "../leave";
import { nls as product } from "../product.texts";
import { type Credentials, createCredentials, type EmailCheck } from "./credentials";
import { CredentialsForm } from "./credentials-form";
import { fetchInvitation, type Invitation, joinThroughLink, registerThroughLink } from "./model";
import { nls } from "./texts";

interface Opened {
  /** The number of the signed-in user; empty for a visitor. */
  userId: string;
  /** Nothing where the link doesn't serve any more. */
  invited?: Invitation & { credentials: Credentials };
  /** Why there is nothing to follow either. */
  closed?: string;
}

const registerByLink =
  (check?: EmailCheck) =>
  ({ params: { notificationId }, dashboard }: ComponentParams<{ notificationId: string }>) => {
    let credentials: Credentials | undefined;
    return viewModel({
      isRegistered: false,
      opening: reading(
        async (): Promise<Opened> => {
          const userId = (await signedInUser())?.partyId.value ?? "";
          if (!userId && !credentials) await openVisitorSession();
          try {
            const invitation = await fetchInvitation(notificationId);
            credentials ??= createCredentials(invitation.username, { notificationId }, check);
            return { userId, invited: { ...invitation, credentials } };
          } catch (failed) {
            if (!(failed instanceof FailedCall) || failed.status < 400 || failed.status >= 500) throw failed;
            const isAnothers = !!userId && failed.status === 403;
            if (isAnothers) returnHere();
            const closed = isAnothers ? product.alreadyRegisteredMsg : failed.status === 404 ? nls.linkGone : undefined;
            return { userId, closed }; // the user has read what the bank says of it
          }
        },
        ({ userId, invited }) => {
          if (userId || invited?.isUser) dashboard.headerName = nls.invitation; // there is nothing to register
        },
      ),
      /** What is applied for may have changed since it was shown: nobody agrees to that unread. */
      async agree(call: Promise<unknown>) {
        try {
          await call;
        } catch (failed) {
          if (!(failed instanceof FailedCall) || failed.status !== 412) throw failed;
          await this.opening.read();
          closeNotificationMessages("error");
          return showMessages(null, [service.changedShown], "INFO");
        }
        closeNotificationMessages("info"); // what had changed was read before
        this.isRegistered = true;
      },
      async registerUser({ entered }: Credentials) {
        await this.agree(registerThroughLink(entered, notificationId));
        if (this.isRegistered) entered.password = "";
      },
      join() {
        return this.agree(joinThroughLink(notificationId));
      },
    });
  };

const TrackButton = ({ userId }: { userId: string }) => (
  <Button size="md" mt="md" onClick={() => trackApplication(userId)}>
    {generic.common.trackApplication}
  </Button>
);

/** What somebody says yes to by taking part. */
const Terms = ({ invited }: { invited: Invitation }) => {
  const { others = [], productClass = "LOANS", requestedAmount, requestedTenure, purpose } = invited;
  const together = ["CASA", "TERM_DEPOSITS"].includes(productClass) ? nls.sharingAccount : nls.takingPart;
  return (
    <FormSection help={others.length ? together : nls.takingOver}>
      <Rows
        rows={[
          { label: nls.others, value: others.join(", ") },
          { label: generic.common.amount, value: requestedAmount },
          { label: generic.common.tenure, value: tenureText(requestedTenure) },
          { label: nls.purpose, value: purpose },
        ]}
      />
    </FormSection>
  );
};

/** Where the link leads that an applicant was sent by another one. Markets may have the e-mail address checked elsewhere, or not at all. */
export const linkRegistration = (check?: EmailCheck) =>
  screen(
    registerByLink(check),
    ({ opening, isRegistered, registerUser, join }) => (
      <Loaded reading={opening}>
        {({ userId, invited, closed }) => {
          if (isRegistered)
            return (
              <>
                <OutcomeBanner title={userId ? nls.joined : nls.sucessRegistrationViaLink}>{!userId && nls.trackMsgViaLink}</OutcomeBanner>
                <TrackButton userId={userId} />
              </>
            );
          if (closed)
            return (
              <EmptyState title={closed}>
                <Button onClick={() => goHome(userId)}>{generic.common.homepage}</Button>
              </EmptyState>
            );
          if (!invited)
            // Whoever follows a link again is a user by now.
            return (
              <EmptyState title={nls.trackStatus} text={userId ? undefined : nls.trackMsgViaLink}>
                <TrackButton userId={userId} />
              </EmptyState>
            );
          const { productGroupName, credentials } = invited;
          if (userId || invited.isUser)
            return (
              <FormPage
                heading={productGroupName}
                submit={userId ? nls.takePart : generic.common.login}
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
          return (
            <CredentialsForm
              credentials={credentials}
              heading={productGroupName}
              help={[nls.trackMsgViaLink]}
              onRegister={() => registerUser(credentials)}
              more={
                // Whoever is a user already answers once he has signed in.
                <Button variant="default" size="md" onClick={logIn}>
                  {generic.common.login}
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
