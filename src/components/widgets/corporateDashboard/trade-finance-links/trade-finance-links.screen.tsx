/*
 * Shows a section of trade finance links that depends on the type of user or dashboard. The links
 * are read for one set, reduced to those whose component is registered, and given a title and an
 * icon. While there are no links, nothing is shown, not even the heading.
 */
import { IconCertificate, IconFileDollar, IconFileInvoice, IconSignature } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { type AccountLink, AccountLinks } from "@/components/accounts/account-links";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { findComponent } from "@/framework/registry";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { readLinks } from "../../accounts/consolidated-accounts-list/links";
import { nls } from "./texts";

/**
 * Keyed by the name of the component that a link opens, not by its label; a name without an entry
 * keeps the icon that the link came with.
 */
const icons: Record<string, AccountLink["Icon"]> = {
  "import-lc": IconFileDollar,
  "lc-nav-bar": IconFileDollar,
  "outward-guarantees": IconCertificate,
  "guarantee-list": IconCertificate,
  "import-bills": IconFileInvoice,
  "list-collection": IconFileInvoice,
  "customer-acceptance-nav-bar": IconSignature,
};

/**
 * The set is the type parameter if there is one, else the dashboard's application.
 */
async function fetchLinks(set: string) {
  const links = await readLinks("design-dashboard/data/corporateDashboard/tradeFinanceLinks", nls.tradeFinanceLinks, set);
  return links
    .filter(({ name }) => findComponent(name))
    .map((link) => ({ ...link, title: format(nls.clickHere, { name: link.label }), Icon: icons[link.name] ?? link.Icon }));
}

/** Links to trade finance: makers can start transactions, others can look at existing ones. */
export default screen(
  ({ dashboard, params }: ComponentParams<{ type?: string }>) =>
    viewModel({
      links: reading(() => fetchLinks(params.type ?? dashboard.application)),
    }),
  (vm) =>
    !!vm.links.value?.length && (
      <PageSection heading={nls.widgetHeading}>
        <AccountLinks label={nls.widgetHeading} links={vm.links.value} account={null} />
      </PageSection>
    ),
  { readsOnce: "links" },
);
