import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { WayCard } from "@/framework/elements/api/links/way";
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
  () => (
    <PageSection heading={nls.heading}>
      <FilmStrip label={nls.filmstripText}>
        {(Object.keys(trackers) as Module[]).map((module) => (
          <WayCard
            key={module}
            title={nls.headers[module]}
            description={nls.discription[module]}
            linkText={nls.clickHere}
            to={trackers[module]}
          />
        ))}
      </FilmStrip>
    </PageSection>
  ),
  { heading: nls.header },
);
