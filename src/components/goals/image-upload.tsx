import { Image } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { bankProperty } from "@/base-models/bank-property";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { nls } from "./image-upload.texts";

/** The bank counts a thousand bytes as one KB. */
const thousandBytes = 1000;

interface Props extends BindingProps<File | null> {
  label?: string;
  required?: boolean | string;
  /** Said of a file that is no picture, in other words than a category's. */
  wrongType?: string;
  /** The picture that the bank has, until another one is chosen. */
  kept?: string | null;
}

/** The picture of a goal or a category. It is shown at once, and sent with the form: `uploadOnce(file)`. */
export const ImageUpload = observer(({ label = nls.picture, required, wrongType = nls.wrongType, kept, ...picture }: Props) => {
  const size = useReading(async () => Number(await bankProperty("DocumentConfig", "DOCUMENT_SIZE")) || null);
  const chosen = fieldValue(picture) ?? null;
  return (
    <Loaded reading={size} needed>
      {(fileSize) => (
        <div>
          <FileInput
            name={picture.name}
            label={label}
            required={required}
            help={fileSize ? format(nls.rules, { fileSize }) : undefined}
            types={["jpg", "jpeg", "png"]}
            maxSize={fileSize ? fileSize * thousandBytes : undefined}
            refusals={{ ...nls, wrongType, tooLarge: format(nls.tooLarge, { fileSize: fileSize ?? "" }) }}
            kept={kept}
            value={chosen ? [chosen] : []}
            onChange={([file = null]) => picture.onChange(file)}
          />
          {chosen && <ChosenPicture file={chosen} label={label} />}
        </div>
      )}
    </Loaded>
  );
});

/** A picture that isn't at the bank yet. */
export function ChosenPicture({ file, label }: { file: File; label: string }) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    const reader = new FileReader();
    reader.onload = () => setAddress(String(reader.result));
    reader.readAsDataURL(file);
    return () => reader.abort();
  }, [file]);
  return address && <Image src={address} alt={label} h="6rem" w="auto" mt="xs" />;
}
