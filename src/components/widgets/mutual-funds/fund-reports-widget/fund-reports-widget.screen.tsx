import { Anchor, Stack } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const reportsData = [
  ["CGR", "capital-gain-reports"],
  ["DTR", "transaction-reports"],
  ["DIVR", "dividend-reports"],
] as const;

export default screen(
  () => ({}),
  (_, dashboard) => (
    <PageSection heading={nls.heading}>
      <Stack align="start">
        {reportsData.map(([code, component]) => (
          <Anchor
            key={code}
            component="button"
            type="button"
            title={format(nls.title, { reportLabel: nls.reports[code] })}
            onClick={() => dashboard.loadComponent(component)}
          >
            {nls.reports[code]}
          </Anchor>
        ))}
      </Stack>
    </PageSection>
  ),
);
