/*
 * Shows how much of a facility is used, its terms and its schedule, and offers an amendment or a
 * facility below it. The facility is passed in complete, and only the facility types are read
 * here, to turn the type's code into words. Codes such as the category, status and frequency get
 * their words from the text bundles instead. Both buttons start the same application, but each
 * appears only if the screen for its kind of change can be opened.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useDashboard } from "@/framework/component";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type Facility, facilityKey, fetchFacilityTypes } from "@/records/facilities";
import { amending } from "../apply";
import { nls as overview } from "../collateral-overview.texts";
import { typeWords } from "../facilities";
import { nls as application } from "../facility-application.texts";
import { nls } from "./texts";

/** Shows the terms of a facility, with buttons to change it. */
export const FacilityTerms = observer(({ facility }: { facility: Facility }) => {
  const dashboard = useDashboard();
  // Until this reading is finished, typeWords keeps the bare code of the facility type from being
  // shown. The other terms don't wait for it.
  const types = useReading(fetchFacilityTypes);
  // Shared by both buttons. The application receives the same data from either, so it can't tell
  // from this call which one was pressed. The facility on display is used directly, and nobody has
  // to choose it again.
  const apply = () => dashboard.loadComponent("segment-container", amending(facility));
  return (
    <>
      <PageSection>
        <UtilisationBar label={nls.utilizedAmount} used={facility.utilizedAmount} total={facility.effectiveAmount} />
      </PageSection>
      <RowSections
        rows={[
          { label: overview.facilityId, value: facilityKey(facility) },
          { label: nls.description, value: facility.lineDescription },
          { label: nls.mainLine, value: facility.mainLineCode },
          {
            label: nls.FacilityType,
            value: facility.facilityType,
            options: typeWords(types),
          },
          { label: nls.facilityCategory, value: facility.facilityCategory, options: optionsOf(application.categories) },
          { label: nls.FundingType, value: facility.fundingType, options: optionsOf(nls.fundingTypes) },
          { label: nls.revolvingLine, value: yesOrNo(facility.revolvingLine) },
          { label: nls.Status, value: facility.status, options: optionsOf(nls.statuses) },
          { label: nls.sanctionedAmount, value: facility.effectiveAmount },
          { label: nls.availableAmount, value: facility.availableAmount },
          { label: nls.BlockAmount, value: facility.blockAmount },
          { label: nls.collateralAmount, value: facility.collateralAmount },
          { heading: nls.facilitySchedule },
          { label: nls.StartDate, value: facility.startDate },
          { label: nls.ExpiryDate, value: facility.expiryDate },
          { label: nls.ReviewFrequency, value: facility.reviewFrequency, options: optionsOf(nls.frequencies) },
          { label: nls.NextReviewDate, value: facility.nextReviewDate },
        ]}
      />
      <Group mt="md">
        {canOpen("choose-facility-option") && (
          <Button size="md" onClick={apply}>
            {nls.AmendFacility}
          </Button>
        )}
        {canOpen("choose-sub-facility-option") && (
          <Button size="md" variant="default" onClick={apply}>
            {nls.AddSubFacility}
          </Button>
        )}
      </Group>
    </>
  );
});
