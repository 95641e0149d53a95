import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screenOf } from "@/framework/screen";
import type { Journey } from "../journey-model";
import { nls } from "./texts";

/** What an application will ask for, before anything is entered. */
export default screenOf<Journey>((journey) => (
  <FormPage submit={nls.start} onSubmit={journey.next}>
    <PageSection heading={nls.ahead}>
      <ol>
        {journey.milestones.slice(1).map(({ key, heading }) => (
          <li key={key}>{heading}</li>
        ))}
      </ol>
      <p>{nls.saved}</p>
    </PageSection>
  </FormPage>
));
