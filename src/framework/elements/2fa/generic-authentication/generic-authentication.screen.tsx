/*
 * Shows the pending challenge in a modal window and picks the screen that fits its kind. The
 * shared view model supplies the challenge and becomes the `rootModel` of that screen, which sends
 * the answer itself.
 */
import { Skeleton } from "@mantine/core";
import { promptOf } from "@/base-models/messages";
import { authViewModel } from "@/base-models/second-factor";
import { NamedComponent } from "@/framework/component";
import { Modal } from "@/framework/elements/api/display/modal";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/otp-screen";
import { cancelAuthenticationScreen } from "../cancel";
import { screenFor } from "./factor-screen";

/** The window that asks the user for a second factor. Each challenge has its own screen, which starts empty. */
export default screen(
  () => ({}),
  () => {
    // Without a pending challenge there is nothing to ask, so no window is rendered.
    const authentication = authViewModel.get();
    if (!authentication) return null;
    const { challenge, currentContext } = authentication;
    // The reference number is the key: a new challenge mounts a new screen, even of the same kind,
    // so no entry carries over.
    return (
      <Modal
        title={currentContext.secondCall ?? nls.verification}
        onClose={() => cancelAuthenticationScreen(authentication)}
        explained
        expected={promptOf(challenge)}
      >
        <NamedComponent
          key={challenge.referenceNo}
          name={screenFor(challenge)}
          family="2fa"
          rootModel={authentication}
          placeholder={<Skeleton h="20rem" />}
        />
      </Modal>
    );
  },
);
