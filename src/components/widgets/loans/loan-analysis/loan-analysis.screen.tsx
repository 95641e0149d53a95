/*
 * Shows for each active loan how much of the principal is still outstanding, one type of banking
 * at a time. The loans are read once, and the types on offer are derived from them. Choosing a
 * type only changes the model, after which the same loans are filtered again. Without any type to
 * show, a link to another screen takes the place of the bars.
 */
import { SegmentedControl, Stack } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { type Banking, bankingOf, bankingsOf } from "@/records/accounts";
import { fetchWholeLoans } from "@/records/loans";
import { nls } from "@/resources/nls/loan-analysis";

const { analysis, accountType } = nls;

/**
 * The choice stays null until the user makes one, so that the default can depend on the loaded
 * loans.
 */
const loanAnalysis = () =>
  viewModel({
    loans: reading(() => fetchWholeLoans("ACTIVE")),
    chosen: null as Banking | null,
  });

/** The outstanding part of each loan. */
export default screen(
  loanAnalysis,
  (vm) => (
    <PageSection heading={analysis.summary} caption={`${analysis.currentOutstanding} / ${analysis.totalBorrow}`}>
      <Loaded reading={vm.loans}>
        {(all) => {
          const offered = bankingsOf(all);
          // The user's choice wins over the first type on offer. This is undefined only if nothing
          // was chosen and no type is on offer.
          const kind = vm.chosen ?? offered[0];
          if (!kind)
            return (
              <>
                <p>{analysis.noData}</p>
                <ScreenButton variant="light" to="loan-film-strip">
                  {analysis.bottomText}
                </ScreenButton>
              </>
            );
          // The control appears only if there are at least two types to choose from. Its labels
          // count the loans of each type: with five loans, three of one type and two of the other,
          // they show 3 and 2.
          return (
            <>
              {offered.length > 1 && (
                <SegmentedControl
                  aria-label={analysis.selectOption}
                  mb="md"
                  value={kind}
                  onChange={(chosen) => {
                    // No new read is needed, because the loans of all types are already loaded.
                    vm.chosen = chosen;
                  }}
                  data={offered.map((value) => ({
                    value,
                    label: format(nls.buttonsetBinding, {
                      label: accountType[value],
                      count: all.filter((loan) => bankingOf(loan) === value).length,
                    }),
                  }))}
                />
              )}
              <Stack>
                {all
                  .filter((loan) => bankingOf(loan) === kind)
                  .map((loan) => (
                    <UtilisationBar
                      key={loan.id.value}
                      label={accountText(loan)}
                      used={loan.outstandingAmount}
                      total={loan.principalAmount}
                      warns={false}
                    />
                  ))}
              </Stack>
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "loans" },
);
