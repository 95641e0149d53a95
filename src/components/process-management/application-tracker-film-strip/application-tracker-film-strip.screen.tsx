/*
 * Shows one card per module, each leading to the screen that lists the applications of that
 * module. The cards are made from the keys of "trackers", in the order in which they are written
 * there. It has no state of its own.
 */
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The screens that list the applications of each module. */
const trackers = {
  tradeFinance: "trade-finance-application-tracker",
  creditFacility: "facility-application-listing",
  loans: "loan-application-listing",
} as const;

/**
 * Object.keys returns plain strings, hence the cast to this type below. Each module also needs an
 * entry in nls.headers and nls.discription.
 */
type Module = keyof typeof trackers;

/** The kinds of applications that a company can follow. */
export default screen(
  () => ({}),
  () => (
    <PageSection heading={nls.heading}>
      <CardCarousel label={nls.filmstripText}>
        {(Object.keys(trackers) as Module[]).map((module) => (
          <ScreenCard
            key={module}
            title={nls.headers[module]}
            description={nls.discription[module]}
            linkText={nls.clickHere}
            to={trackers[module]}
          />
        ))}
      </CardCarousel>
    </PageSection>
  ),
  { heading: nls.header },
);
