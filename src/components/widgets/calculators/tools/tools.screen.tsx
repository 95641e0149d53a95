/*
 * Shows a section of links to other screens. It has no state of its own, so its view model is an
 * empty object. The links are built anew whenever the screen renders, and each `name` identifies
 * the target, so it isn't a text to translate.
 */
import { IconClipboardText, IconCoins, IconCurrencyDollar, IconFileSearch, IconHomeDollar } from "@tabler/icons-react";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Services } from "@/framework/elements/api/links/services";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * Takes just the object here. Its strings are read when the screen renders.
 */
const { labels } = nls.tools;

/** A function, since a dashboard may load this script before the texts are translated. */
const entries = () => [
  { name: "forex-calculator", label: labels.forex, Icon: IconCurrencyDollar },
  { name: "loan-calculator", label: labels.loan, Icon: IconHomeDollar },
  { name: "td-calculator", label: labels.deposits, Icon: IconCoins },
  { name: "cheque-status-inquiry", label: labels.inquiries, Icon: IconFileSearch },
  { name: "service-requests-base-main", label: labels.serviceRequests, Icon: IconClipboardText },
];

/** Links to calculators, inquiries and service requests. */
export default screen(
  () => ({}),
  () => (
    <PageSection heading={labels.heading}>
      <Services label={labels.heading} services={entries()} />
    </PageSection>
  ),
  { heading: () => labels.heading },
);
