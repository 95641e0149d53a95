/*
 * Asks for the state of residence, or shows it if it's known. The parts share the observable
 * `residence`: the field writes the choice into it directly, and code that continues afterwards
 * reads it from there. `ResidenceWindow` puts the field into a form of its own, for use after a
 * product was chosen. `WrongState` is a dead end, where both the button and, by default, closing
 * the window lead to the home page.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { switchPage } from "@/base-models/page";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchStates } from "@/framework/elements/api/places/countries";
import { stateName } from "@/framework/elements/api/places/state-name";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls } from "@/resources/nls/state-of-residence";
import { residence } from "./residence";

/** The state of residence. Visitors can choose it. If the bank knows a customer's, it's only shown. */
export const ResidenceFields = observer(({ country }: { country: string }) => {
  // Also called if the state is known, because React needs the same hooks in each render.
  const states = useReading(() => fetchStates(country));
  return (
    <FormSection heading={nls.selectResidence} help={nls.stateDisclaimer}>
      {residence.known ? (
        <ReadOnly label={nls.selectState} value={stateName(residence.state, country)} />
      ) : (
        <SelectField label={nls.selectState} required={nls.messages.state} options={states} {...field(residence, "state")} />
      )}
    </FormSection>
  );
});

interface Props {
  country: string;
  /**
   * Called on submitting, without the chosen state: it's already in `residence.state`.
   */
  onChosen: () => void;
  /**
   * Called for cancelling the form as well as for closing the window. A state that was picked
   * before stays in `residence`.
   */
  onClose: () => void;
}

/** Asks for the state of residence after a product was chosen. */
export const ResidenceWindow = ({ country, onChosen, onClose }: Props) => (
  <Modal title={nls.selectState} onClose={onClose}>
    <FormPage sendsNothing submit={origination.common.continue} onSubmit={onChosen} onCancel={onClose}>
      <ResidenceFields country={country} />
    </FormPage>
  </Modal>
);

/**
 * Also the default for closing `WrongState`, so that dismissing the message doesn't leave the user
 * in the application. A caller that passes `onClose` takes over that decision.
 */
const goHome = () => switchPage({}, true);

/** Tells customers that the bank has another residence for them, so that they can't continue. */
export const WrongState = ({ onClose = goHome }: { onClose?: () => void }) => (
  <Modal title={nls.wrongState} size="sm" onClose={onClose}>
    <p>{nls.wrongStateMsg}</p>
    <Group justify="end">
      <Button onClick={goHome}>{origination.common.homepage}</Button>
    </Group>
  </Modal>
);
