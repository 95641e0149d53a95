import { Button } from "@mantine/core";
import { FailedCall } from "@/framework/base-models/request";
import { openVisitorSession, signedInUser } from "@/framework/elements/api/access/visitor";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/origination-generic";
import { goHome, trackApplication } from "../leave";
import { nls as product } from "../product.texts";
import { type Credentials, createCredentials, type EmailCheck } from "./credentials";
import { CredentialsForm } from "./credentials-form";
import { fetchInvitation, registerThroughLink } from "./model";
import { nls } from "./texts";

interface Invited {
  credentials: Credentials;
  productGroupName: string;
}

const registerByLink =
  (check?: EmailCheck) =>
  ({ params: { notificationId } }: ComponentParams<{ notificationId: string }>) =>
    viewModel({
      isRegistered: false,
      opening: reading(async (): Promise<Invited | "signed in" | "closed"> => {
        if (await signedInUser()) return "signed in"; // the link may be another's
        await openVisitorSession();
        try {
          const { username, productGroupName } = await fetchInvitation(notificationId);
          return { credentials: createCredentials(username, { notificationId }, check), productGroupName };
        } catch (failed) {
          if (failed instanceof FailedCall && failed.status >= 400 && failed.status < 500) return "closed"; // the user has read why
          throw failed;
        }
      }),
      async registerUser({ entered }: Credentials) {
        await registerThroughLink(entered, notificationId);
        entered.password = "";
        this.isRegistered = true;
      },
    });

const TrackButton = () => (
  <Button size="md" mt="md" onClick={() => trackApplication("")}>
    {generic.common.trackApplication}
  </Button>
);

/** Where the link leads that an applicant was sent by another one. Markets may have the e-mail address checked elsewhere, or not at all. */
export const linkRegistration = (check?: EmailCheck) =>
  screen(
    registerByLink(check),
    ({ opening, isRegistered, registerUser }) => {
      if (isRegistered)
        return (
          <>
            <OutcomeBanner title={nls.sucessRegistrationViaLink}>{nls.trackMsgViaLink}</OutcomeBanner>
            <TrackButton />
          </>
        );
      return (
        <Loaded reading={opening}>
          {(invited) =>
            invited === "signed in" ? (
              <EmptyState title={product.alreadyRegisteredMsg}>
                <Button onClick={() => goHome("signed in")}>{generic.common.homepage}</Button>
              </EmptyState>
            ) : invited === "closed" ? (
              // Who follows a link again is a user by now.
              <EmptyState title={nls.trackStatus} text={nls.trackMsgViaLink}>
                <TrackButton />
              </EmptyState>
            ) : (
              <CredentialsForm
                credentials={invited.credentials}
                heading={invited.productGroupName}
                help={[nls.trackMsgViaLink]}
                onRegister={() => registerUser(invited.credentials)}
                more={
                  // Who is a user already finds the application in his tracker.
                  <Button variant="default" size="md" onClick={() => trackApplication("")}>
                    {generic.common.login}
                  </Button>
                }
              />
            )
          }
        </Loaded>
      );
    },
    { heading: nls.headerName, reads: "opening" },
  );
