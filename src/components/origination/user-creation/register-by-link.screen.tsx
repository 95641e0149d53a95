import { Button } from "@mantine/core";
import { openVisitorSession, signedInUser } from "@/framework/elements/api/access/visitor";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/origination-generic";
import { goHome, trackApplication } from "../leave";
import { nls as product } from "../product.texts";
import { createCredentials } from "./credentials";
import { CredentialsForm } from "./credentials-form";
import { fetchInvitation, registerThroughLink } from "./model";
import { nls } from "./texts";

const registerByLink = ({ params: { notificationId } }: ComponentParams<{ notificationId: string }>) =>
  viewModel({
    isRegistered: false,
    /** Nothing for somebody who has signed in: the link may be another's. */
    opening: reading(async () => {
      if (await signedInUser()) return null;
      await openVisitorSession();
      const { username, productGroupName } = await fetchInvitation(notificationId);
      return { credentials: createCredentials(username, { notificationId }), productGroupName };
    }),
    async registerUser() {
      const { entered } = this.opening.value!.credentials;
      await registerThroughLink(entered, notificationId);
      entered.password = "";
      this.isRegistered = true;
    },
  });

/** Where the link leads that an applicant was sent by another one. */
export default screen(
  registerByLink,
  ({ opening, isRegistered, registerUser }) => {
    if (isRegistered)
      return (
        <>
          <OutcomeBanner title={nls.sucessRegistrationViaLink}>{nls.trackMsgViaLink}</OutcomeBanner>
          <Button size="md" mt="md" onClick={() => trackApplication("")}>
            {generic.common.trackApplication}
          </Button>
        </>
      );
    return (
      <Loaded reading={opening}>
        {(invitation) =>
          invitation ? (
            <CredentialsForm
              credentials={invitation.credentials}
              heading={invitation.productGroupName}
              help={[nls.trackMsgViaLink]}
              onRegister={registerUser}
            />
          ) : (
            <EmptyState title={product.alreadyRegisteredMsg}>
              <Button onClick={() => goHome("signed in")}>{generic.common.homepage}</Button>
            </EmptyState>
          )
        }
      </Loaded>
    );
  },
  { heading: nls.headerName, reads: "opening" },
);
