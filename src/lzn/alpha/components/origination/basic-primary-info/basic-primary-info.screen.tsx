import { withLabel } from "@/base-models/formatters";
import product from "@/components/origination/primary-registration/primary-registration.screen";
import { nls } from "@/components/origination/primary-registration/texts";
import { extendedStep, step } from "@/components/origination/step";

/** Asks for the basic details of an applicant. */
export default step(
  extendedStep(product, {
    settings: {
      heading: withLabel(nls.basicInfo.basicInfoTitle, nls.basicInfo.applicantInformation),
      asks: ["noOfDependants"],
      resident: true,
    },
  }),
);
