import { NamedComponent } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/link-account";

const widgets = [
  "external-financial-summary",
  "external-accounts-net-worth-graph",
  "recent-account-activity",
  "link-account-payment",
  "link-customer-account",
];

/** Shows all widgets for accounts at other banks. Used if the bank hasn't designed a dashboard for them. */
const linkAccountDashboard = () => ({});

export default screen(
  linkAccountDashboard,
  () => widgets.map((name) => <NamedComponent key={name} name={name} family="widgets/link-account-dashboard" />),
  { heading: nls.linkAccountHeading },
);
