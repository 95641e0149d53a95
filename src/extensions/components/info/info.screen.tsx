/*
 * Shows one of three help pages, chosen by the `help` parameter, which is looked up in a table
 * that yields both the heading and the name of the partial to render.
 */
import { Partial } from "@/framework/plugins/partial";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-form";

const { labels } = nls.loginForm;

const keyboard = { title: labels.virtualKeyboardHelp, partial: "info/virtual-keyboard-help" };
const security = { title: labels.securityTips, partial: "info/security-tips" };
const videos = { title: labels.custEdu, partial: "info/customer-videos" };

/** The help pages. Some can be opened by two names. */
const pages: Record<string, typeof security> = {
  virtualKeyboardHelp: keyboard,
  "virtual-keyboard": keyboard,
  securityTips: security,
  "security-tips": security,
  "customer-videos": videos,
};

const info = ({ params }: ComponentParams<{ help: string }>) => ({
  page: pages[params.help],
});

/**
 * A name that isn't in the table gives no page. Then nothing is rendered and the heading is null,
 * rather than an error being thrown.
 */
export default screen(info, ({ page }) => page && <Partial name={page.partial} />, { heading: ({ page }) => page?.title ?? null });
