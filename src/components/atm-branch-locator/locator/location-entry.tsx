/*
 * Shows one found branch or ATM with its address and distance and, on demand, its services, hours
 * and phone numbers. The details are requested when the entry is opened, not when the list is
 * drawn, so a long list doesn't cause a call for each place. Directions are a link to a map
 * outside the page in the phone app or on a small device; otherwise a button hands the place to
 * the page through onWay.
 */
import { Anchor, Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { device, shellDevice } from "@/base-models/device";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type BankLocation, fetchLocation, openingHours, type Weekday } from "@/records/locations";
import { directionsTo } from "./directions";
import { nls } from "./texts";
import type { Found } from "./view-model";

/**
 * Splits at the first hyphen: “09:30 - 16:30” gives “09:30” and “16:30” once trimmed. A text that
 * has no hyphen or starts with one is returned unchanged.
 */
const timing = (text: string) => {
  const [, opening, closing] = /^([^-]*)-(.*)$/.exec(text) ?? [];
  return opening ? format(nls.timing, { opening: opening.trim(), closing: closing!.trim() }) : text;
};

const named = (days: readonly Weekday[]) => joinTexts(days.map((day) => nls.days[day]));

/**
 * If all lines of hours have the same days, the days get a row of their own and the times are
 * joined. Otherwise that row's value is false, and each time is shown with its own days.
 */
const rowsOf = ({ supportedServices = [], additionalDetails = [], ...known }: BankLocation) => {
  const hours = openingHours(known);
  // Undefined if no hours are known. The assertion below still holds, because every doesn't call
  // its function for an empty list.
  const [first] = hours;
  /** True if the branch has the same hours on each day that it opens, as most do. */
  const isSame = hours.every(({ days }) => days.join() === first!.days.join());
  return [
    { label: nls.services, value: joinTexts(supportedServices.map(({ name }) => name)) },
    { label: nls.workDays, value: isSame && first && named(first.days) },
    {
      label: nls.workTimings,
      value: isSame
        ? joinTexts(hours.map((line) => timing(line.timing)))
        : hours.map((line) => withLabel(named(line.days), timing(line.timing))),
    },
    { label: nls.more, value: additionalDetails[0] },
  ];
};

interface Props {
  location: Found;
  /** The address of the external page that shows directions in a phone's browser. */
  mapPage: string;
  /** Shows the directions on the page's own map, which larger screens have. */
  onWay: (location: Found) => void;
}

/** A place that was found, with its hours and directions. */
export const LocationEntry = observer(({ location, mapPage, onWay }: Props) => {
  // Created once per mounted entry, so the details survive closing and reopening.
  const [details] = useState(() => reading(() => fetchLocation(location)));
  const [open, setOpen] = useState(false);
  const { name, distanceFromUser, postalAddress } = location;
  const { line1, line2, line3, city } = postalAddress;
  const isOutside = !!shellDevice || device.small;
  const way = isOutside && directionsTo(location, mapPage);
  return (
    <PageSection heading={name} aside={distanceFromUser} caption={joinTexts([line1, line2, line3, city])}>
      {open && (
        <Loaded reading={details}>
          {(known) => (
            <>
              <Rows rows={rowsOf(known)} />
              {known.branchPhone?.map(
                ({ number }) =>
                  number && (
                    <p key={number}>
                      {nls.phoneno}:{" "}
                      <Anchor href={`tel:${number}`} title={nls.callMe}>
                        {number}
                      </Anchor>
                    </p>
                  ),
              )}
            </>
          )}
        </Loaded>
      )}
      <Group mt="sm">
        <Button
          variant="default"
          aria-expanded={open}
          onClick={() => {
            // open still has its value from before the click, so this reads when the details are
            // about to be shown.
            if (!open) details.readOnce();
            setOpen(!open);
          }}
        >
          {open ? nls.hideDetails : nls.viewDetails}
        </Button>
        {!isOutside && (
          <Anchor component="button" type="button" onClick={() => onWay(location)}>
            {nls.getDirection}
          </Anchor>
        )}
        {way && (
          <Anchor href={way} target="_blank" rel="noreferrer">
            {nls.getDirection}
          </Anchor>
        )}
      </Group>
    </PageSection>
  );
});
