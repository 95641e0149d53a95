import { emailOf } from "@/components/origination/contact-info/contact";
import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";
import { baseService } from "@/framework/base-models/service-base";

/** The e-mail address also opens the online access. */
export default step(
  extendedStep(product, {
    settings: { country: "US", state: true, mailing: false, housingCost: false },
    save(contact, about) {
      const data = JSON.stringify({ onlineAccessDTO: { value: emailOf(contact, about) } });
      return baseService.add({ url: "submissions/{submissionId}/applicants/{applicantId}/otherDetails", data }, about);
    },
  }),
);
