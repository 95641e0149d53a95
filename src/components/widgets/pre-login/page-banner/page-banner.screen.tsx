import { Anchor, Button } from "@mantine/core";
import { type ComponentParams, screen } from "@/framework/screen";
import { Banner } from "./banner";
import { nls } from "./texts";

const pageBanner = ({ dashboard }: ComponentParams) => ({
  loginClick: () => dashboard.switchModule("login"),
  showTips: () => dashboard.loadComponent("info", { help: "security-tips" }),
});

export default screen(pageBanner, ({ loginClick, showTips }) => (
  <Banner>
    <Anchor component="button" type="button" onClick={showTips}>
      {nls.assurance}
    </Anchor>
    <Button size="md" onClick={loginClick}>
      {nls.login}
    </Button>
  </Banner>
));
