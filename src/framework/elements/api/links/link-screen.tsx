import { Button } from "@mantine/core";
import { type Screen, screen } from "@/framework/screen";
import { OutsidePages } from "./outside-pages";

/** A button that opens an outside page in a new window. */
export const OutsideLink = ({ label, address }: { label: string; address: string }) => (
  <Button component="a" href={address} target="_blank" rel="noopener noreferrer" size="md" variant="default">
    {label}
  </Button>
);

/** A screen that only offers ways to outside pages: each text with its address and what can be done there. */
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
