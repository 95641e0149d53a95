/*
 * Shows links to other components as a list of services. The list starts from the fixed links,
 * adds those for the phone if `shellDevice` is set, and then drops each one whose component isn't
 * in the registry. The link to `bot-client` also needs a chatbot's id, which is read when the
 * screen opens, so it can appear a little later than the others.
 */
import {
  IconCalculator,
  IconCashBanknote,
  IconGift,
  IconHeadset,
  IconMapPin,
  IconMessageCircle,
  IconQrcode,
  IconReportMoney,
  IconWallet,
} from "@tabler/icons-react";
import { shellDevice } from "@/base-models/device";
import { getInstance } from "@/base-models/platform";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Services } from "@/framework/elements/api/links/services";
import { findComponent } from "@/framework/registry";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/**
 * The order here is the order on the page, since filtering keeps it. `name` is both the key for
 * the registry and the target of the link, so a misspelt one makes the link disappear without an
 * error.
 */
const ways = [
  { name: "bank-products", label: nls.products, Icon: IconGift },
  { name: "tools-and-calculators", label: nls.toolsAndCalculators, Icon: IconCalculator },
  { name: "locator", label: nls.ATMAndBranch, Icon: IconMapPin },
  { name: "contact-us", label: nls.contactUs, Icon: IconHeadset },
  { name: "login-page", params: { landingModule: "payments", landingComponent: "scan-to-pay" }, label: nls.ScanToPay, Icon: IconQrcode },
  { name: "claim-payment-dashboard", label: nls.claimMoney, Icon: IconCashBanknote },
  { name: "wallet-product", label: nls.wallet, Icon: IconWallet },
];
/** Links that work only in the phone app. */
const onPhone = [
  { name: "account-snapshot-registration", label: nls.quickSnapshot, Icon: IconReportMoney },
  { name: "bot-client", label: nls.chatbotText, Icon: IconMessageCircle },
];

/** Quick links on the public home page. */
export default screen(
  () =>
    viewModel({
      hasAssistant: false,
      async opened() {
        // A missing configuration and an empty id both become false, and then the assistant's link
        // stays hidden.
        this.hasAssistant = !!(await getInstance()).callBehaviour("getChatbotConfig")?.chatbot_id;
      },
    }),
  ({ hasAssistant }) => (
    <PageSection heading={nls.widgetHeading}>
      <Services
        label={nls.widgetHeading}
        services={[...ways, ...(shellDevice ? onPhone : [])].filter(
          ({ name }) => findComponent(name) && (hasAssistant || name !== "bot-client"),
        )}
      />
    </PageSection>
  ),
);
