/*
 * Shows the banner of the public home with a link to the security tips and a login button, which
 * switches the surrounding dashboard to the login module.
 */
import { Button } from "@mantine/core";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { Banner } from "./banner";
import { nls } from "./texts";

const pageBanner = ({ dashboard }: ComponentParams) => ({
  loginClick: () => dashboard.switchModule("login"),
});

export default screen(pageBanner, ({ loginClick }) => (
  <Banner>
    <ScreenLink to="info" params={{ help: "security-tips" }}>
      {nls.assurance}
    </ScreenLink>
    <Button size="md" onClick={loginClick}>
      {nls.login}
    </Button>
  </Banner>
));
