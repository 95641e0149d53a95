/*
 * Searches for approval rules by code or description and leads on to the page for a single rule.
 * The party ID from the parameters goes into the criteria at the start, and is handed on when a
 * rule is opened or created, so that the next page stays with the same company or with the bank.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchRules, type RuleCriteria } from "../approval-rules";
import { approverName } from "../approver";
import { nls } from "./texts";

const { rules: labels, headers, info } = nls;

interface Params {
  /** The company whose rules are searched. Without it, the bank's own. */
  partyId?: string;
}

/**
 * Gives each criterion a starting value. The form has inputs for the rule name and description
 * only, so the initiator and workflow stay blank in each search.
 */
const blank: RuleCriteria = { partyId: "", description: "", initiatorUserGroup: "", ruleName: "", workflowId: "" };

/** Searches for the rules that decide which requests need approval, and by whom. */
export default searchScreen({
  heading: ({ partyId }: Params) => (partyId ? headers.ruleMaintainance : headers.rulesAdmin),
  above: (
    <PageSection heading={info.landingHelpTitle}>
      <p>{info.landinghelpDescription}</p>
    </PageSection>
  ),
  showLabel: true,
  // The party ID must come after the spread, or the blank one would replace it.
  initialValues: ({ partyId = "" }) => ({ ...blank, partyId }),
  search: fetchRules,
  fields: (criteria) => (
    <>
      <TextField label={labels.ruleCode} {...field(criteria, "ruleName")} />
      <TextField label={labels.ruleDescription} {...field(criteria, "description")} />
    </>
  ),
  label: labels.results,
  empty: info.noRecordFound,
  atLeastOne: info.noDescription,
  columns: [
    { key: "ruleName", label: labels.ruleCode },
    { key: "description", label: labels.ruleDescription },
    { key: "initiator", label: labels.initiator, value: ({ initiator }) => initiator && approverName(initiator) },
    { key: "workflow", label: labels.ruleWorkflow, value: ({ workflowDto }) => workflowDto?.name },
  ],
  onOpen: ({ ruleId }, dashboard, { partyId }) => {
    dashboard.loadComponent("rules-admin-create", { ruleId, partyId });
  },
  // Without a rule ID, the page that opens starts a new rule.
  onCreate: (dashboard, { partyId }) => {
    dashboard.loadComponent("rules-admin-create", { partyId });
  },
});
