/*
 * Puts together the screen for opening an investment account. After a placeholder it shows the
 * wizard with its four steps, or one list of additional details, depending on the view model's
 * `stage`. Completing the wizard calls `askForMore`, and while `question` is "open" a dialog lets
 * the customer enter additional details, go straight to the review, or close it and stay.
 */
import { Button, Group, Skeleton } from "@mantine/core";
import { Modal } from "@/framework/elements/api/display/modal";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { screen } from "@/framework/screen";
import { AdditionalDetails } from "./additional-details";
import { ContactDetails } from "./contact-details";
import { FatcaDetails } from "./fatca-details";
import { NominationDetails } from "./nomination-details";
import { PersonalDetails } from "./personal-details";
import { nls } from "./texts";
import { openInvestmentAccountTrain } from "./view-model";

const { steps, additional } = nls;

export default screen(
  openInvestmentAccountTrain,
  (vm) => {
    // No step is mounted before the view model has begun, so the fields don't appear ahead of it.
    if (!vm.begun) return <Skeleton h="6rem" />;
    // Any stage other than "steps" is the name of a list, and this comparison lets the compiler
    // accept it as `part`. Switching unmounts the wizard, so whatever must survive belongs in the
    // view model, not in a step's own state.
    return vm.stage !== "steps" ? (
      <AdditionalDetails vm={vm} part={vm.stage} />
    ) : (
      <>
        <FormWizard
          progress={vm.progress}
          onSubmit={vm.askForMore}
          steps={[
            { id: "personal", label: steps.personal, content: () => <PersonalDetails vm={vm} /> },
            { id: "contact", label: steps.contact, content: () => <ContactDetails vm={vm} /> },
            { id: "nomination", label: steps.nomination, content: () => <NominationDetails vm={vm} /> },
            { id: "fatca", label: steps.fatca, content: () => <FatcaDetails vm={vm} /> },
          ]}
        />
        {vm.question === "open" && (
          <Modal title={additional.header} size="sm" onClose={vm.stay}>
            <p>{additional.question}</p>
            <Group justify="end">
              <Button variant="default" onClick={vm.review}>
                {additional.later}
              </Button>
              <Button onClick={() => vm.show("assets")}>{additional.yes}</Button>
            </Group>
          </Modal>
        )}
      </>
    );
  },
  {
    heading: nls.header,
    reads: [
      "identificationTypes",
      "genders",
      "countries",
      "relationships",
      "documents",
      "nominees",
      "assetTypes",
      "liabilityTypes",
      "frequencies",
      "investmentTypes",
    ],
  },
);
