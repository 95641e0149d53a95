import { Button } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { toWallet } from "../wallet-sign-up";
import { nls } from "./texts";

/** Confirms that the wallet is open, and leads to it. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    opened() {
      dashboard.backAllowed = false;
      dashboard.isConfirmScreenVisited = true; // the user can't go back, as the wallet is already open
    },
    getStarted: () => dashboard.loadNamed("login-page", toWallet),
  }),
  ({ getStarted }) => (
    <PageSection heading={nls.youOwnWallet}>
      <p>{nls.simple}</p>
      <p>{nls.uses}</p>
      <p>{nls.more}</p>
      <Button onClick={getStarted}>{nls.getStarted}</Button>
    </PageSection>
  ),
  { heading: nls.header },
);
