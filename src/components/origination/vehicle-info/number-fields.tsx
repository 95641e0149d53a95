/*
 * Renders the vehicle identification number: alone for a new vehicle, and with a lookup button for
 * a used one. Both variants share one text field that writes straight into the vehicle passed in,
 * so the parent's `onLookUp` takes no argument and finds the typed number there. An empty number
 * is caught here, while the lookup and its result are up to the parent.
 */
import { Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls } from "./texts";
import { type Vehicle, vehicleNumber } from "./vehicle";

interface Props {
  vehicle: Vehicle;
  /** Looks up a used vehicle, and fills in what the bank knows about it. */
  onLookUp: () => unknown;
}

/** The vehicle identification number. It's optional for new vehicles, which may not be built yet. */
export const NumberFields = observer(({ vehicle, onLookUp }: Props) => {
  const { vehicleNew } = vehicle;
  const [missing, setMissing] = useState(false);
  const number = (
    <TextField
      label={nls.vehicleIdNumber}
      help={nls.vehicleNumRequirement}
      maxLength={17}
      autoCapitalize="characters"
      required={!vehicleNew && nls.messages.vehicleId}
      rule={vehicleNumber}
      {...field(vehicle, "vehicleIdentificationNum", (typed) => {
        // `vehicleNumber` accepts only capitals and digits, so "ma1ta2bc3d4e56789" has to be
        // stored as "MA1TA2BC3D4E56789" to pass.
        vehicle.vehicleIdentificationNum = typed.toUpperCase();
      })}
    />
  );
  return vehicleNew ? (
    number
  ) : (
    <Stack gap="xs">
      <CheckedPart
        action={nls.lookup}
        prepare={() => {
          // Set on every attempt, so a number entered after the dialog was shown also resets the
          // flag.
          setMissing(!vehicle.vehicleIdentificationNum);
          return !!vehicle.vehicleIdentificationNum;
        }}
        onAction={onLookUp}
      >
        {number}
      </CheckedPart>
      {missing && (
        <InfoDialog title={origination.common.error} close={origination.common.ok} onClose={() => setMissing(false)}>
          {nls.messages.vehicleNumError}
        </InfoDialog>
      )}
    </Stack>
  );
});
