/*
 * Shows the programs of one role by outstanding amount, with a switch between the roles S and B.
 * Both are read up front and kept together, so the switch only selects other groups and sends no
 * request. The chart needs at least one group with an amount above zero; if all are 0, the role's
 * own message appears instead.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchProgramGroups } from "@/components/supply-chain-finance/overview";
import { SideChoice } from "@/components/supply-chain-finance/side-choice";
import { TopPrograms } from "@/components/supply-chain-finance/top-programs";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { SupplyRole } from "@/records/supply-chain";
import { nls } from "./texts";

const topPrograms = () =>
  viewModel({
    role: "S" as SupplyRole,
    groups: reading(async () => {
      // The two requests run side by side, and if either fails, the whole reading fails. The names
      // on the left must stay in the order of the calls.
      const [B, S] = await Promise.all([fetchProgramGroups("B"), fetchProgramGroups("S")]);
      return { B, S };
    }),
  });

/** The programs with the largest outstanding amounts. */
export default screen(
  topPrograms,
  (vm) => (
    <PageSection
      heading={nls.heading}
      caption={nls.localCurrency}
      aside={<SideChoice label={nls.heading} names={nls.sides} {...field(vm, "role")} />}
    >
      <Loaded reading={vm.groups}>
        {(groups) =>
          groups[vm.role].some(({ outstandingAmount }) => outstandingAmount > 0) ? (
            <TopPrograms label={nls.sides[vm.role]} others={nls.others} groups={groups[vm.role]} />
          ) : (
            <p role="status">{nls.none[vm.role]}</p>
          )
        }
      </Loaded>
      <ScreenLink mt="sm" to="view-program-search" params={{ role: vm.role }}>
        {nls.viewAll}
      </ScreenLink>
    </PageSection>
  ),
  { reads: "groups" },
);
