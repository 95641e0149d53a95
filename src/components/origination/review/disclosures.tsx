import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { baseService } from "@/framework/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { CheckField } from "@/framework/elements/api/fields/check-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

/** What the bank has to tell an applicant, who says that he knows it. */
export interface Disclosure {
  disclosureCode: string;
  description: string;
}

async function fetchDisclosures(submissionId: string, applicantId: string): Promise<readonly Disclosure[]> {
  const { documentsList = [] }: { documentsList?: readonly Disclosure[] } = await baseService.fetch(
    { url: "submissions/{submissionId}/applicants/{applicantId}/disclosures", selfLoader: true },
    { submissionId, applicantId },
  );
  return documentsList;
}

/** Without its consent an application isn't submitted. */
export const Disclosures = observer((place: { submissionId: string; applicantId: string }) => {
  const disclosures = useReading(() => fetchDisclosures(place.submissionId, place.applicantId));
  const [accepted] = useState(() => observable.map<string, boolean>());
  return (
    <Loaded reading={disclosures} needed>
      {(all) =>
        all.length > 0 && (
          <FormSection heading={nls.disclosuresAndConsents}>
            {all.map(({ disclosureCode: code, description }) => (
              <CheckField
                key={code}
                label={description}
                required
                value={() => accepted.get(code)}
                onChange={(value) => accepted.set(code, value)}
              />
            ))}
          </FormSection>
        )
      }
    </Loaded>
  );
});
