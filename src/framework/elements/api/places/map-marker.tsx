/*
 * Renders a round-trip between a button and a popover through one `open` state: the button toggles
 * it, and the popover reports through `onChange` when it wants to close. The button shows only an
 * icon, so the place's name is given as its label and title.
 */
import { Popover } from "@mantine/core";
import { IconBuildingBank, IconCash } from "@tabler/icons-react";
import { useState } from "react";
import { joinTexts } from "@/base-models/formatters";
import type { ListedPlace } from "@/base-models/positions";
import { comma } from "@/resources/nls/formats";
import styles from "./map-input.module.css";

/** A place on the map. Pressing it shows its name and address. */
export function MapMarker({ place }: { place: ListedPlace }) {
  const [open, setOpen] = useState(false);
  const { name, type, postalAddress } = place;
  // Any type other than `ATM` gets the bank building, including types that aren't known here.
  const Icon = type === "ATM" ? IconCash : IconBuildingBank;
  return (
    <Popover opened={open} onChange={setOpen} position="top" withArrow shadow="md">
      <Popover.Target>
        <button type="button" className={styles.marker} aria-label={name} title={name} onClick={() => setOpen(!open)}>
          <Icon size={16} />
        </button>
      </Popover.Target>
      <Popover.Dropdown>
        <strong>{name}</strong>
        {comma.trim()}
        <div>
          {joinTexts([postalAddress.line1, postalAddress.line2])}
          {comma.trim()}
        </div>
        <div>{postalAddress.city}</div>
      </Popover.Dropdown>
    </Popover>
  );
}
