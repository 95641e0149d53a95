import { Button } from "@mantine/core";
import { WayLink } from "@/framework/elements/api/links/way";
import { type ComponentParams, screen } from "@/framework/screen";
import { Banner } from "./banner";
import { nls } from "./texts";

const pageBanner = ({ dashboard }: ComponentParams) => ({
  loginClick: () => dashboard.switchModule("login"),
});

export default screen(pageBanner, ({ loginClick }) => (
  <Banner>
    <WayLink to="info" params={{ help: "security-tips" }}>
      {nls.assurance}
    </WayLink>
    <Button size="md" onClick={loginClick}>
      {nls.login}
    </Button>
  </Banner>
));
