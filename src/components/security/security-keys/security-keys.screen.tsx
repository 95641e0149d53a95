/*
 * Lets the user have the bank generate a new key pair or a new token key. Each button calls its
 * own function, which posts without a body and then reports success. The key pair is generated at
 * once, while the token key is generated only after the user has confirmed a question.
 */
import { showMessages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../security-menu.texts";

const { labels } = nls;

/**
 * Neither function uses "this", so the view can take them out of the object and pass them on as
 * handlers.
 */
const securityKeys = () => ({
  async generateKeyPair() {
    await baseService.add({ url: "securityKeys/keyPair" });
    // This is reached only if the call succeeded; a rejected call leaves the function before the
    // message.
    showMessages(null, [labels.confirmationMessageKeyPair], "SUCCESS");
  },
  async generateTokenKey() {
    await baseService.add({ url: "securityKeys/jwt" });
    showMessages(null, [labels.confirmationMessgeJwtKey], "SUCCESS");
  },
});

/** Generates the keys that encrypt data during transmission. */
export default screen(
  securityKeys,
  ({ generateKeyPair, generateTokenKey }) => (
    <>
      <PageSection heading={labels.publicPrivateKeys}>
        <p>{labels.publicKeyDescription}</p>
        <CallButton variant="default" onClick={generateKeyPair} {...clickGuard}>
          {labels.generate}
        </CallButton>
      </PageSection>
      <PageSection heading={labels.jwtKeys}>
        <p>{labels.jwtDescription}</p>
        <ConfirmAction
          label={labels.generate}
          final
          yes={generic.common.yes}
          question={labels.yesNoMessgeJwtKey}
          onClick={generateTokenKey}
        />
      </PageSection>
    </>
  ),
  { heading: labels.securityKeys },
);
