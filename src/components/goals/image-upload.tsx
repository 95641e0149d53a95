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
  /** The message for a file that isn't a picture. By default, it's the one for categories. */
  wrongType?: string;
  /** The ID of the present picture, which is used until another one is chosen. */
  kept?: string | null;
}

/**
 * A field for the picture of a goal or a category. The picture is shown at once, and uploaded when the form is sent: `uploadOnce(file)`.
 */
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

/** A picture that hasn't been uploaded yet. */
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
