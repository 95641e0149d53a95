import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { fetchBudgets } from "@/components/personal-finance-management/budgets";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The number of budgets, with links to them. */
export default screen(
  () => ({ budgets: reading(fetchBudgets) }),
  ({ budgets }) => (
    <PageSection heading={nls.header}>
      <Loaded reading={budgets}>{({ length }) => <p>{length ? format(nls.set, { totalSpend: length }) : nls.none}</p>}</Loaded>
      <Group mt="md">
        {[nls.createBudget, nls.manageBudgets].map((label) => (
          <ScreenButton key={label} variant="default" to="list-budget">
            {label}
          </ScreenButton>
        ))}
      </Group>
    </PageSection>
  ),
  { reads: "budgets" },
);
