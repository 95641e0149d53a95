/*
 * Reads the insurance of one application and shows it in two groups of rows: the policy with its
 * person and role, then the premium. The answer goes to the rows without a model in between, so
 * its fields are named as the bank sends them.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen } from "@/framework/screen";
import type { TrackedKeys } from "@/records/applications";
import { nls as generic } from "@/resources/nls/generic";
import type { Tracked } from "../tracked";
import { nls } from "./texts";

interface Insurance {
  /**
   * Both names reach the `name` format through the rest object `person`, so the screen never
   * mentions them by name. A field that is added to the answer and not taken out there ends up in
   * `person` too.
   */
  firstName?: string;
  lastName?: string;
  applicantRole?: string;
  policyName?: string;
  /**
   * Can be missing as a whole, so the premium rows read it with `?.` and then get undefined
   * values.
   */
  insuranceDetails?: { premiumAmount?: Amount; periodicity?: string };
}

const fetchAppInsurance = ({ submissionId, applicationId }: TrackedKeys): Promise<Insurance> =>
  baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/insurance", optional: true },
    { submissionId, applicationId },
  );

/** The insurance policy that belongs to an application. Shows nothing if there is none. */
export default screen(
  ({ rootModel: tracked }: ComponentParams<object, Tracked>) => ({ insurance: reading(() => fetchAppInsurance(tracked)) }),
  ({ insurance }) => (
    <Loaded reading={insurance} placeholder={null}>
      {({ applicantRole, policyName, insuranceDetails, ...person }) => (
        <RowSections
          rows={[
            { label: nls.policyDetails, value: [format(generic.common.name, person), applicantRole, policyName] },
            { heading: nls.premiumDetails },
            { label: nls.amount, value: insuranceDetails?.premiumAmount },
            { label: nls.periodicity, value: insuranceDetails?.periodicity },
          ]}
        />
      )}
    </Loaded>
  ),
  { reads: "insurance" },
);
