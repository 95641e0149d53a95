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

/** All that the module of this name has, where the bank has designed no layout for it. */
const linkAccountDashboard = () => ({});

export default screen(
  linkAccountDashboard,
  () => widgets.map((name) => <NamedComponent key={name} name={name} family="widgets/link-account-dashboard" />),
  { heading: nls.linkAccountHeading },
);
