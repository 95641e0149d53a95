/*
 * Shows the reference number, type and sub-type of the customer's latest KCC application, or an
 * empty state if there is none. The reading `application` fetches all loan applications and picks
 * one; the view then translates its codes into names. The button that leads to a new application
 * appears in both cases, since it stands outside the loaded part.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../apply-kcc-loan/texts";

const { status: labels } = nls;

interface Application {
  urn?: string;
  /**
   * The odd union accepts any string but keeps "1" as a suggestion in the editor.
   */
  lnType?: "1" | (string & {});
  lnSubType?: "1" | (string & {});
}

const fetchApplications = (request: object): Promise<Answer<{ appln_status_list?: Application[] }>> =>
  baseService.add({ url: "ApplyForGoldLoan/CustomerApplicationStatus", readOnly: true, version: "cz/v1", body: request });

/** The names of the known codes. */
const loanTypes: Record<string, string> = { 1: "KCC" };
/**
 * Any other code gives undefined, so the row has no value rather than a wrong name.
 */
const loanSubType = (code?: string): string | undefined => (code === "1" ? labels.goldLoan : undefined);

const kccStatus = ({ dashboard }: ComponentParams) => ({
  /** The latest KCC application. Null if there is none. */
  application: reading(async (): Promise<Application | null> => {
    // The user's profile must be loaded by now; without it this throws inside the reading.
    const custId = dashboard.userData.userProfile!.userName;
    const { appln_status_list } = await fetchApplications({ custId, uRN: "", mobile: "" });
    // Nothing is sorted here: the latest is the last match in the order of the answer. Of "KCC-1",
    // "KCC-2" and "GL-3" it picks "KCC-2". An application without a reference number is skipped,
    // and a missing list gives null.
    return appln_status_list?.findLast(({ urn }) => urn?.includes("KCC")) ?? null;
  }),
});

export default screen(
  kccStatus,
  (vm) => (
    <>
      <Loaded reading={vm.application}>
        {(application) =>
          application ? (
            <PageSection>
              <Rows
                rows={[
                  { label: labels.urn, value: application.urn },
                  { label: labels.lnType, value: loanTypes[application.lnType ?? ""] },
                  { label: labels.lnSubType, value: loanSubType(application.lnSubType) },
                ]}
              />
            </PageSection>
          ) : (
            <EmptyState title={labels.none} />
          )
        }
      </Loaded>
      <ScreenButton mt="lg" size="md" variant="default" to="apply-kcc-loan">
        {labels.back}
      </ScreenButton>
    </>
  ),
  { heading: labels.statusHead, reads: "application" },
);
