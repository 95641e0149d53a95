import { Stack } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { WayLink } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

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
          <WayLink key={code} title={format(nls.title, { reportLabel: nls.reports[code] })} to={component}>
            {nls.reports[code]}
          </WayLink>
        ))}
      </Stack>
    </PageSection>
  ),
);
