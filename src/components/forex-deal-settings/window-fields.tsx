import { observer } from "mobx-react-lite";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { ForexPair } from "@/records/forex-deals";
import { nls } from "./view-forex-deal-settings.texts";

const { errorMessage } = nls;

/** The form's entries for how long a rate is valid. */
export interface EnteredWindow {
  active: boolean;
  minutes: string;
  seconds: string;
}

export const newWindow = (): EnteredWindow => ({ active: false, minutes: "", seconds: "" });

export const enteredOf = ({ active, minutes, seconds }: ForexPair["refreshWindow"]): EnteredWindow =>
  active ? { active, minutes: `${minutes}`, seconds: `${seconds}` } : newWindow();

export const windowOf = ({ active, minutes, seconds }: EnteredWindow): ForexPair["refreshWindow"] => ({
  active,
  minutes: active ? Number(minutes) : 0,
  seconds: active ? Number(seconds) : 0,
});

/** Returns an error message unless the entry consists of digits and the time is valid: more than zero, and less than an hour. */
const faultOf = (text: string, { minutes, seconds }: EnteredWindow): string | undefined => {
  if (/\D/.test(text)) return errorMessage.minorError;
  return Number(text) > 59 || !(Number(minutes) || Number(seconds)) ? errorMessage.validTimeFrame : undefined;
};

/** The fields for how long an offered rate is valid. */
export const WindowFields = observer(({ window }: { window: EnteredWindow }) => (
  <>
    <SwitchField label={nls.refreshTimeFrame} {...field(window, "active")} />
    {window.active && (
      <FieldRow>
        <TextField
          label={nls.mins}
          help={nls.timeLabel}
          inputMode="numeric"
          required={window.seconds ? undefined : errorMessage.noTimeFrame}
          rule={(text) => faultOf(text, window)}
          {...field(window, "minutes")}
        />
        <TextField label={nls.secs} inputMode="numeric" rule={(text) => faultOf(text, window)} {...field(window, "seconds")} />
      </FieldRow>
    )}
  </>
));
