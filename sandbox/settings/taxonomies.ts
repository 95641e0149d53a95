/*
 * Returns the field rules for a record, looked up by its full class name. A name without a
 * definition is refused with status 404, not answered with an empty list.
 */
import { refuse, say } from "../server/refusal";
import { get } from "../server/resource";

const security = "com.welk.pern.app.security.dto";

/** The bank's rules for the fields of records. */
const definitions: Record<string, object[]> = {
  [`${security}.authentication.securityquestion.SecurityQuestionDTO`]: [
    { idfield: "question", mandatory: true, fieldType: "TEXT", pattern: "[a-zA-Z0-9 ,.'?-]*", min: 5, max: 120 },
  ],
};

export default [
  get("taxonomies/{className}", ({ className }) => ({
    fields: definitions[className] ?? refuse("PERN_TAX_0001", say`There is no record ${className}.`, 404),
  })),
];
