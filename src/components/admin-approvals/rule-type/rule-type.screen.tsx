/*
 * Sets up the shared type choice for rules, with "rules-admin" as target.
 */
import { nls } from "../approvals.texts";
import { typeChoice } from "../type-choice";

export default typeChoice(nls.navLabels.ruleType, "rules-admin");
