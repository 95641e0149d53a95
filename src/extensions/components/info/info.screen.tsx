import { Partial } from "@/framework/plugins/partial";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-form";

const { labels } = nls.loginForm;

const keyboard = { title: labels.virtualKeyboardHelp, partial: "info/virtual-keyboard-help" };
const security = { title: labels.securityTips, partial: "info/security-tips" };

/** The pages of advice. Screens know them by two names each. */
const pages: Record<string, typeof security> = {
  virtualKeyboardHelp: keyboard,
  "virtual-keyboard": keyboard,
  securityTips: security,
  "security-tips": security,
};

const info = ({ params, dashboard }: ComponentParams<{ help: string }>) => ({
  page: pages[params.help],
  opened() {
    dashboard.headerName = this.page?.title ?? null;
  },
});

export default screen(info, ({ page }) => page && <Partial name={page.partial} />);
