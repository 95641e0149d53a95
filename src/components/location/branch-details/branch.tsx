/*
 * Draws one search result from the data that the search has already returned, and fetches the
 * details only when the hours are asked for. The button toggles `open` and triggers the reading;
 * `Loaded` then passes the details on, from which one row for each weekday is made.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { joinTexts } from "@/base-models/formatters";
import { nls as locator } from "@/components/atm-branch-locator/locator/texts";
import type { Found } from "@/components/atm-branch-locator/locator/view-model";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { fetchLocation, openingHours, weekdays } from "@/records/locations";
import { nls } from "./texts";

const { locator: labels } = nls;

/** A branch or ATM with its address. The opening hours of a branch can be shown, too. */
export const Branch = observer(({ location }: { location: Found }) => {
  // The initializer runs once per mounted result, so the same reading survives rerenders and
  // closing the hours.
  const [details] = useState(() => reading(() => fetchLocation(location)));
  const [open, setOpen] = useState(false);
  const { name, distanceFromUser, postalAddress, type } = location;
  const show = () => {
    // Also runs when the hours are being closed, which is why it isn't a plain `read`.
    details.readOnce();
    setOpen(!open);
  };
  return (
    <PageSection
      heading={name}
      caption={joinTexts([postalAddress.line1, postalAddress.city])}
      aside={
        <>
          {distanceFromUser && <span>{distanceFromUser}</span>}
          {type === "BRANCH" && (
            <Button variant="subtle" size="compact-md" aria-expanded={open} onClick={show}>
              {labels.hours}
            </Button>
          )}
        </>
      }
    >
      {open && (
        <Loaded reading={details}>
          {(known) => (
            <Rows
              rows={weekdays.map((day) => {
                // A day collects the timing of each entry that lists it. With an entry
                // "09:30-16:30" for Friday but none for Saturday, Friday shows that text, while
                // Saturday gets an empty list and so "Closed".
                const timings = openingHours(known).flatMap(({ timing, days }) => (days.includes(day) ? [timing] : []));
                return { label: locator.days[day], value: joinTexts(timings) || labels.closed };
              })}
            />
          )}
        </Loaded>
      )}
    </PageSection>
  );
});
