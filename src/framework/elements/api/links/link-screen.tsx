import { Button, Group } from "@mantine/core";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

/** A button that opens an outside page in a new window. */
export const OutsideLink = ({ label, address }: { label: string; address: string }) => (
  <Button component="a" href={address} target="_blank" rel="noopener noreferrer" size="md" variant="default">
    {label}
  </Button>
);

/** A screen that only offers ways to outside pages: each text with its address. */
export const linkScreen = (heading: string, pages: [label: string, address: string][]): Screen =>
  screen(
    ({ dashboard }: ComponentParams) => ({
      opened() {
        dashboard.headerName = heading;
      },
    }),
    () => (
      <Group>
        {pages.map(([label, address]) => (
          <OutsideLink key={label} label={label} address={address} />
        ))}
      </Group>
    ),
  );
