/*
 * Chooses between two views of one component: the converter where it is shown as a widget, and a
 * link to the bank's published rates where it is opened as a page. The choice is made once, when
 * the view model is created, and the presence of calculator records it for both opened and the
 * view. Only the page looks up the address of the rates, and it shows no link if none is found.
 */
import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { findPortal } from "@/base-models/portal";
import { nls } from "@/components/widgets/calculators/forex-calculator/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { Converter, converter } from "./converter";

const { forexCalculator: labels } = nls;

/** The dashboard designer, which shows widgets on a page of its own. */
interface Designer {
  isDashboardCreateFlow?: boolean;
}

const forexCalculator = ({ dashboard, rootModel }: ComponentParams<object, Designer | undefined>) => {
  // The designer's page isn't a dashboard itself, so its flag is checked as well. Without it,
  // someone designing a dashboard would see the link instead of the widget.
  const widget = dashboard.isDashboard || !!rootModel?.isDashboardCreateFlow;
  return {
    calculator: widget ? converter() : undefined,
    ratesPage: reading(async () => (await findPortal("EXCHANGE_RATE_URL")) ?? null),
    opened() {
      // The converter is nested in this view model, so its own opened has to be called from here
      // for the currency pairs to be read. Returning early also leaves the dashboard's header
      // alone.
      if (this.calculator) return this.calculator.opened();
      dashboard.headerName = labels.exchangeRateInquiry;
      this.ratesPage.read();
    },
  };
};

/** A small calculator on dashboards. Opened as a page, it leads to the rates that the bank publishes. */
export default screen(forexCalculator, ({ calculator, ratesPage }, dashboard) =>
  calculator ? (
    <Converter vm={calculator} />
  ) : (
    <PageSection>
      <Loaded reading={ratesPage}>
        {(address) =>
          address && (
            <p>
              <Anchor href={address} target="_blank" rel="noopener noreferrer">
                {labels.clickHereForExchange}
              </Anchor>
            </p>
          )
        }
      </Loaded>
      {device.large && dashboard.userData.userProfile && (
        <Anchor component="button" type="button" onClick={() => dashboard.switchModule()}>
          {labels.backToDashboard}
        </Anchor>
      )}
    </PageSection>
  ),
);
