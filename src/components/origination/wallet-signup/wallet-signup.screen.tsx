/*
 * Starts the sign-up, or leads users who have a wallet to the login or to a password reset.
 * Signing up goes through the root model, which knows the order of the stages. The login gets
 * `toWallet`, so that the wallet opens after it.
 */
import { Anchor, Button, Group } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { WalletSignUp } from "../wallet-product/wallet-product.screen";
import { toWallet } from "../wallet-sign-up";
import { nls } from "./texts";

/** The start page of the wallet, where users sign up or log in. */
export default screen(
  ({ name, rootModel, dashboard }: ComponentParams<object, WalletSignUp>) => ({
    // `next` looks up this page's own name in the stages and opens the one after it, for example
    // index 1 if this page is at index 0.
    signUp: () => rootModel.next(name),
    opened() {
      dashboard.backAllowed = false;
    },
  }),
  ({ signUp }, dashboard) => (
    <PageSection heading={nls.easyPayments}>
      <Group>
        <Button onClick={signUp}>{nls.signUp}</Button>
        <Button variant="default" onClick={() => dashboard.loadNamed("login-page", toWallet)}>
          {nls.login}
        </Button>
        <Anchor component="button" type="button" onClick={() => dashboard.loadComponent("wallet-password")}>
          {nls.forgotPassword}
        </Anchor>
      </Group>
    </PageSection>
  ),
  { heading: nls.header },
);
