/*
 * Shows what the customer spent in a chosen period, as a chart or as totals, followed by the
 * largest categories. The choices live in `wanted`, and `read` passes them to the reading `shown`,
 * whose result feeds both the figures and the options for the category. On opening, `takeInSpends`
 * has to finish before the first read. Changing the category reads again, and changing the period
 * first returns to all categories.
 */
import { SimpleGrid, Title } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { totalsOf } from "@/base-models/money";
import { periodQuery, periods, type SpendPeriod } from "@/components/personal-finance-management/periods";
import { fetchSums, type SpendSum, takeInSpends } from "@/components/personal-finance-management/spends";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut, EmptyDonut } from "@/framework/elements/api/display/donut";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { allCategories, choicesOf, slicesOf, topOf } from "./chart";
import { nls } from "./texts";

/**
 * Set from outside the screen; without a `type`, the chart is shown.
 */
interface Params {
  /** `cards` shows only figures, `graph` also a chart. The bank's staff choose it in the dashboard designer. */
  type?: "cards" | "graph";
}

/**
 * Result of one read. It carries `isWhole` along with the sums because the choice in `wanted` may
 * already have changed while older sums are still displayed, and the names of the slices depend on
 * it.
 */
interface Shown {
  sums: readonly SpendSum[];
  /** True if the sums cover all categories, not the parts of one. */
  isWhole: boolean;
}

/** The customer's spending in a period, in total and by category. */
export default screen(
  ({ params: { type = "graph" } }: ComponentParams<Params>) =>
    viewModel({
      type,
      wanted: observable({ period: "last30" as SpendPeriod, categoryId: allCategories }),
      choices: choicesOf([]),
      shown: reading(async (period: SpendPeriod, categoryId: string): Promise<Shown> => {
        const isWhole = categoryId === allCategories;
        // `allCategories` is a value of the select field only, so the call gets undefined instead
        // of it.
        return { sums: await fetchSums(periodQuery(period), isWhole ? undefined : categoryId), isWhole };
      }),
      async opened() {
        // Awaited so that the sums are read only after this step is done.
        await takeInSpends();
        await this.read();
      },
      // Reads the sums for the current choices. It runs on opening, after a change of category and
      // at the end of `changePeriod`.
      async read() {
        const { period, categoryId } = this.wanted;
        await this.shown.read(period, categoryId);
        const { value } = this.shown;
        // Only sums over all categories can supply the options. The sums of a single category
        // cover just its parts, and taking them would remove the other categories from the list.
        if (value?.isWhole) this.choices = choicesOf(value.sums);
      },
      /**
       * Returns to all categories, since nothing may have been spent in the chosen one during the new period. The options follow once the
       * new sums are there.
       */
      changePeriod() {
        // Has to happen before `read`, which takes the category from `wanted`.
        this.wanted.categoryId = allCategories;
        // Until the new sums arrive, only the option for all categories is left, so no category of
        // the old period can be chosen.
        this.choices = choicesOf([]);
        return this.read();
      },
    }),
  (vm) => (
    <PageSection
      heading={nls.header}
      caption={vm.type === "graph" ? nls.representation : undefined}
      aside={
        <ScreenLink to="transaction-list" params={{ period: vm.wanted.period }}>
          {nls.viewAll}
        </ScreenLink>
      }
    >
      <SimpleGrid cols={{ base: 1, sm: 2 }} mb="md">
        <SelectField label={nls.period} required options={periods} {...field(vm.wanted, "period", vm.changePeriod)} />
        <SelectField label={nls.categories} required options={vm.choices} {...field(vm.wanted, "categoryId", vm.read)} />
      </SimpleGrid>
      <Loaded reading={vm.shown}>
        {({ sums, isWhole }) => {
          // The last 30 days have a wording of their own; the other periods share a general one.
          const none = vm.wanted.period === "last30" ? nls.noSpendsLately : nls.noSpends;
          // Without sums there is nothing to draw or add up, so both types show a message instead
          // of an empty chart or a list without rows.
          if (!sums.length)
            return vm.type === "graph" ? (
              <>
                <EmptyDonut>{nls.noData}</EmptyDonut>
                <p>{none}</p>
              </>
            ) : (
              <EmptyState title={nls.noData} text={none} />
            );
          // Sorted by amount, largest first, which `topOf` relies on when it takes the first two
          // of each currency. Spending in two currencies can therefore give up to four rows, and
          // the totals one row per currency.
          const slices = slicesOf(sums, isWhole);
          return (
            <>
              {vm.type === "graph" ? (
                <Donut label={nls.totalSpends} parts={slices} />
              ) : (
                <Rows rows={totalsOf(slices.map(({ value }) => value)).map((value) => ({ label: nls.totalSpends, value }))} />
              )}
              <Title order={3} size="md" mt="md">
                {nls.topSpends}
              </Title>
              <Rows rows={topOf(slices).map(({ name, value }) => ({ label: name, value }))} />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
);
