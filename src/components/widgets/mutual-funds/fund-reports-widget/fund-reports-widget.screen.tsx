/*
 * Lists links to the fund reports. It keeps no state and reads nothing.
 */
import { Stack } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * Pairs the key of a report's label with the screen it opens. The const assertion keeps the
 * literal types, which the lookup in the texts needs.
 */
const reportsData = [
  ["CGR", "capital-gain-reports"],
  ["DTR", "transaction-reports"],
  ["DIVR", "dividend-reports"],
] as const;

export default screen(
  () => ({}),
  () => (
    <PageSection heading={nls.heading}>
      <Stack align="start">
        {reportsData.map(([code, component]) => (
          <ScreenLink key={code} title={format(nls.title, { reportLabel: nls.reports[code] })} to={component}>
            {nls.reports[code]}
          </ScreenLink>
        ))}
      </Stack>
    </PageSection>
  ),
);
