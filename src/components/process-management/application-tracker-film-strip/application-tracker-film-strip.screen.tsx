import { Card } from "@/framework/elements/api/display/card";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { isOffered } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Who lists the applications of each module. */
const trackers = {
  tradeFinance: "trade-finance-application-tracker",
  creditFacility: "facility-application-listing",
  loans: "loan-application-listing",
} as const;

type Module = keyof typeof trackers;

/** The kinds of applications that a company can follow. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <PageSection heading={nls.heading}>
      <FilmStrip label={nls.filmstripText}>
        {(Object.keys(trackers) as Module[])
          .filter((module) => isOffered(trackers[module]))
          .map((module) => (
            <Card
              key={module}
              title={nls.headers[module]}
              description={nls.discription[module]}
              linkText={nls.clickHere}
              onClick={() => dashboard.loadNamed(trackers[module])}
            />
          ))}
      </FilmStrip>
    </PageSection>
  ),
  { heading: nls.header },
);
