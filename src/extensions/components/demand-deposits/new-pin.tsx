import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/fields/field";
import { nls } from "./new-pin.texts";

/** A new PIN, entered twice. The screen that shows the fields has to clear both when it's left. */
interface NewPinEntry {
  pin: string;
  again: string;
}

const length = 4;

export function NewPin({ entry, label = nls.pin, again = nls.confirmPin }: { entry: NewPinEntry; label?: string; again?: string }) {
  return (
    <>
      <CodeField
        label={label}
        length={length}
        secret
        required={nls.pinValidationMessage}
        incomplete={nls.ivalidPinlen}
        {...field(entry, "pin")}
      />
      <CodeField
        label={again}
        length={length}
        secret
        required={nls.confirmpinValidationMessage}
        incomplete={nls.ivalidPinlen}
        rule={(typed) => typed !== entry.pin && nls.mismatch}
        {...field(entry, "again")}
      />
    </>
  );
}
