/*
 * Counts facilities by utilisation in a donut and lists them in a table, both from a single
 * reading. Each facility's share is tested against the bands, which join without gap or overlap:
 * 25 falls in the second, 50 and 75 in the third, 75.01 in the fourth. Without facilities, a
 * sentence replaces both donut and table. Rows can be opened only if the details screen is offered
 * to the user.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { nls as overview } from "@/components/credit-facility/collateral-overview.texts";
import { percentOf } from "@/components/credit-facility/facilities";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen, viewModel } from "@/framework/screen";
import { type Facility, facilityKey, fetchFacilities } from "@/records/facilities";
import { nls } from "../credit-facility.texts";

/**
 * Keeps decimals, which matter at the edges of the bands: a share of 75.4 belongs above 75, but
 * rounded to 75 it would be counted in the band below. The amounts are those in the facility's own
 * currency, and both have to be in the same one for the ratio to make sense.
 */
const shareOf = ({ utilizedAmount, effectiveAmount }: Facility) => percentOf(utilizedAmount.amount, effectiveAmount.amount, 2);

/** Ranges of utilisation in percent, the lowest first. */
const bands: { name: string; holds: (share: number) => boolean }[] = [
  { name: nls.range1, holds: (share) => share < 25 },
  { name: nls.range2, holds: (share) => share >= 25 && share < 50 },
  { name: nls.range3, holds: (share) => share >= 50 && share <= 75 },
  { name: nls.range4, holds: (share) => share > 75 },
];

/** Counts the facilities by utilisation, and lists them. */
export default screen(
  () => viewModel({ facilities: reading(fetchFacilities) }),
  ({ facilities }, dashboard) => (
    <PageSection heading={nls.facilityAllocation}>
      <Loaded reading={facilities}>
        {(all) =>
          all.length === 0 ? (
            <p>{overview.structure.noFacilities}</p>
          ) : (
            <>
              <Donut
                label={nls.utilizedStatus}
                parts={bands.map(({ name, holds }) => ({ name, value: all.filter((facility) => holds(shareOf(facility))).length }))}
              />
              <Table
                label={nls.facilityAllocation}
                rows={all}
                pageSize={5}
                columns={[
                  { label: nls.facilityName, key: "lineDescription" },
                  { label: nls.FacilityId, key: "id", value: facilityKey },
                  { label: nls.facilityCurrency, key: "effectiveAmount" },
                  { label: nls.eqLocalCurrency, key: "effectiveAmountInBaseCurr" },
                  {
                    label: nls.utilizedStatus,
                    key: "share",
                    // Rounded only for display, so text and donut can seem to differ: 75.4 reads
                    // as 75 % Utilized but is counted as above 75%.
                    value: (facility) => format(nls.progressValue, { number: Math.round(shareOf(facility)) }),
                  },
                  { label: nls.ExpiryDate, key: "expiryDate" },
                ]}
                onOpen={
                  canOpen("facility-details")
                    ? (facility) => dashboard.loadComponent("facility-details", { facilityId: facilityKey(facility) })
                    : undefined
                }
              />
            </>
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "facilities" },
);
