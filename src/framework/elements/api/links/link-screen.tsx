import { Button } from "@mantine/core";
import { type Screen, screen } from "@/framework/screen";
import { OutsidePages } from "./outside-pages";

/** A button that opens an external page in a new window. */
export const OutsideLink = ({ label, address }: { label: string; address: string }) => (
  <Button component="a" href={address} target="_blank" rel="noopener noreferrer" size="md" variant="default">
    {label}
  </Button>
);

/**
 * Creates a screen that only offers links to external pages. Each has a label, an address, and a text that says what users can do there.
 * Pages without an address are left out.
 */
export const linkScreen = (heading: string, pages: [label: string, address: string | undefined, about: string][]): Screen =>
  screen(
    () => ({}),
    () => (
      <OutsidePages
        pages={pages.map(([label, address, about]) => ({ about, link: address && <OutsideLink label={label} address={address} /> }))}
      />
    ),
    { heading },
  );
