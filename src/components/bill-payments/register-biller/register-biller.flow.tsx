/*
 * Collects a biller, its names and identifiers and the way to pay it, and turns them into a
 * registration. The remaining fields appear once a biller is chosen, as they depend on it. The
 * biller choice and the form share one `setUp` object, whose `way` decides both flags of the
 * request.
 */
import { observable } from "mobx";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { RegisterBillerDetails } from "@/records/biller-registrations";
import { BillerFields, billerChoice } from "../biller-choice";
import { BillerNote } from "../biller-note";
import { IdentifierFields, relationshipsOf } from "../identifiers";
import { NameFields } from "../name-fields";
import { nls } from "../register-biller.texts";
import { registrationReview } from "../registration-review";
import { instructionsOf, newSetUp, SetUpFields } from "../setup";

/** Adds a biller to the customer's list. */
export default flow({
  ...registrationReview,
  heading: nls.heading.addBiller,
  initialValues() {
    const setUp = newSetUp();
    return {
      choice: billerChoice({
        offers: ({ status }) => status === "ACTIVE", // others can't be paid
        // What was set up for one biller may not suit the next. The object is refilled rather than
        // replaced, because the form holds a reference to it.
        chosen: () => Object.assign(setUp, newSetUp()),
      }),
      names: observable({ billerNickName: "", customerName: "" }),
      setUp,
    };
  },
  request({ choice, names, setUp }): RegisterBillerDetails {
    const { biller, identifiers, categoryId, areaId } = choice.entered;
    // `endDate` is taken out and the other instructions are sent, whichever way was chosen. The
    // flags below are the texts `true` and `false`, not booleans, and at most one of them is
    // `true`.
    const { endDate: _, ...autopayInstructions } = instructionsOf(setUp, biller!);
    return {
      ...names,
      billerId: biller!.id,
      category: { id: categoryId },
      location: { id: areaId },
      autopay: setUp.way === "AUTOPAY" ? "true" : "false",
      schedulePayment: setUp.way === "SCHEDULE" ? "true" : "false",
      relationshipDetails: relationshipsOf(identifiers),
      autopayInstructions,
      billerType: biller!.type,
    };
  },
  fields({ choice, names, setUp }) {
    const { biller, identifiers } = choice.entered;
    return (
      <>
        <BillerFields {...choice} />
        {biller && (
          <>
            <FormSection heading={biller.name} help={<BillerNote biller={biller} />}>
              <NameFields names={names} />
              <IdentifierFields identifiers={identifiers} />
            </FormSection>
            <SetUpFields setUp={setUp} biller={biller} />
          </>
        )}
      </>
    );
  },
});
