/*
 * Groups the steps by applicant and employment, and lets the user switch between the groups with a
 * row of buttons. The journey's current step decides which group is open, and a remembered key
 * stands in while there is no current step. A button only assigns `journey.current`; the open
 * group is derived from that again.
 */
import { Button } from "@mantine/core";
import { useEffect, useState } from "react";
import { format } from "@/base-models/formatters";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as names } from "./accordion-names.texts";
import type { Journey } from "./journey-model";
import type { OpenStep } from "./step";

/**
 * Steps without an employment share one key per applicant, e.g. `A1 undefined`.
 */
const profileOf = ({ about: { applicantId, employment } }: OpenStep) => `${applicantId} ${employment?.id}`;

/** Returns a profile's label. It has a number if the applicant has several profiles, and a name if several people apply. */
function labelOf({ about: { applicant, employment, application } }: OpenStep) {
  const { employments = [] } = applicant;
  // Counts from 1, so the second of two employments gets 2. The `!` relies on `profiles`, which
  // only has steps with an employment.
  const index = employments.length > 1 ? employments.findIndex(({ id }) => id === employment!.id) + 1 : "";
  return (
    <span>
      {format(names.financialTemplate.name, { index }).trim()}
      {application.applicants.length > 1 && (
        <>
          <br />
          {format(origination.common.name, applicant)}
        </>
      )}
    </span>
  );
}

/**
 * Shows the financial details of one employment at a time. Returns the buttons to choose an employment, and the sections of the chosen one.
 */
export function useFinancialProfiles(journey: Journey) {
  const { steps, current } = journey;
  const [last, setLast] = useState("");
  const open = current && profileOf(current);
  useEffect(() => {
    // An empty key isn't stored, so the last profile stays open when `current` is cleared.
    if (open) setLast(open);
  }, [open]);
  // Keeps the first step of each profile: keys A, A, B leave the steps at 0 and 2.
  const profiles = steps.filter((step, at) => step.about.employment && steps.findIndex((one) => profileOf(one) === profileOf(step)) === at);
  // The remembered profile counts only while it still has steps. Without profiles, this can be
  // undefined, and all steps become sections.
  const openProfile = open ?? (profiles.some((step) => profileOf(step) === last) ? last : profiles[0] && profileOf(profiles[0]));
  const sectionsOf = (profile: string) => steps.filter((step) => profileOf(step) === profile);
  const choose = (profile: string) => {
    const own = sectionsOf(profile);
    // Goes to the first unfinished section, or to the first one if all are done.
    journey.current = own.find(({ done }) => !done) ?? own[0]!;
  };
  const strip = profiles.length > 0 && (
    <CardCarousel label={names.financialDetails}>
      {profiles.map((step) => {
        const profile = profileOf(step);
        return (
          <Button
            key={profile}
            variant={profile === openProfile ? "light" : "default"}
            aria-pressed={profile === openProfile}
            fullWidth
            h="auto"
            py="sm"
            onClick={() => profile !== openProfile && choose(profile)}
          >
            {labelOf(step)}
          </Button>
        );
      })}
    </CardCarousel>
  );
  return { strip, sections: openProfile ? sectionsOf(openProfile) : steps };
}
