import { Button, CloseButton, Input, InputWrapperContext, VisuallyHidden } from "@mantine/core";
import { IconUpload } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type DragEvent, useState } from "react";
import { format, namesInText, withLabel } from "@/base-models/formatters";
import { nls as generic } from "@/resources/nls/generic";
import { StoredPicture } from "../display/stored-picture";
import { notInherited } from "./field-group";
import type { FieldProps } from "./field-state";
import styles from "./file-input.module.css";
import { nls } from "./files.texts";
import { useField } from "./use-field";

export const KB = 1024;
export const MB = 1024 * KB;

interface Props extends Omit<FieldProps<File[]>, "validator"> {
  /** Permitted file extensions, e.g. `["pdf", "jpg"]`. */
  types?: readonly string[];
  /** Maximum size of each file, in bytes. */
  maxSize?: number;
  /** Maximum size of a further file, in bytes, e.g. the space that is left. Files that were already chosen stay valid. */
  room?: number;
  /** Label of the button. */
  choose?: string;
  /** How many files can be chosen. */
  max?: number;
  /** Number of files that the form already has and shows elsewhere. With at least one, the field doesn't count as empty. */
  held?: number;
  /** Key of the picture that is stored at the bank. It's shown until another one is chosen, and the field doesn't count as empty. */
  kept?: string | null;
  /** Errors for files that can't be sent, instead of the usual texts. */
  refusals?: { wrongType: string; empty: string; tooLarge: string };
}

/** Files to send, chosen or dropped. A file that can't be sent isn't added, and the user is told why. */
export const FileInput = observer((props: Props) => {
  const {
    types,
    maxSize = Infinity,
    room = Infinity,
    choose = generic.common.fileInput.chooseFile,
    max = 1,
    kept,
    held = kept ? 1 : 0,
    refusals = nls,
  } = props;
  const wrongWith = (file: File, limit: number) =>
    (types &&
      !types.some((type) => file.name.toLowerCase().endsWith(`.${type.toLowerCase()}`)) &&
      format(refusals.wrongType, { types: namesInText(types.map((type) => `.${type.toUpperCase()}`)) })) ||
    (!file.size && refusals.empty) ||
    (file.size > limit && format(refusals.tooLarge, { size: sizeText(limit) }));
  /** Returns what is wrong with the chosen files. If there are several, each error begins with the file's name. */
  const wrongAmong = (chosen: File[], limit = maxSize) =>
    chosen
      .filter((file) => wrongWith(file, limit))
      .map((file) => (chosen.length > 1 ? withLabel(file.name, wrongWith(file, limit)) : wrongWith(file, limit)))
      .join(" ");

  const { value, change, control } = useField(props, {
    isEmpty: (files) => !files.length && !held,
    rule: (files) => wrongAmong(files), // the permitted types may depend on a later choice
  });
  const [refusal, setRefusal] = useState("");
  const files = value ?? [];
  const fixed = props.disabled || props.readOnly;

  const take = (chosen: File[]) => {
    const limit = Math.min(maxSize, room);
    const good = chosen.filter((file) => !wrongWith(file, limit));
    const refused = wrongAmong(chosen, limit);
    const all = max === 1 ? good.slice(-1) : [...files.filter((file) => !good.some(({ name }) => name === file.name)), ...good];
    setRefusal(refused || (all.length > max ? format(nls.tooMany, { most: max }) : ""));
    if (good.length) change(all.slice(0, max));
  };
  const drop = (event: DragEvent) => {
    event.preventDefault();
    if (!fixed) take([...event.dataTransfer.files]);
  };

  const { id, label, labelProps, description, inputWrapperOrder, size } = control;
  const error = refusal || control.error;
  const said = [files.length && `${id}-files`, error && `${id}-error`, description && `${id}-description`].filter(Boolean).join(" ");
  return (
    <Input.Wrapper {...{ id, label, labelProps, description, error, inputWrapperOrder, size }}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: files can also be chosen by the button */}
      <div className={styles.place} onDragOver={(event) => event.preventDefault()} onDrop={drop}>
        <InputWrapperContext value={{ ...notInherited, inputId: id, describedBy: said || undefined }}>
          <Input
            type="file"
            classNames={{ wrapper: styles.native }}
            name={props.name}
            error={!!error}
            aria-required={control["aria-required"]}
            disabled={fixed}
            accept={types?.map((type) => `.${type}`).join()}
            multiple={max > 1}
            onChange={({ currentTarget }) => {
              take([...currentTarget.files!]);
              currentTarget.value = ""; // so that the same file can be chosen again
            }}
          />
        </InputWrapperContext>
        <Button component="label" htmlFor={id} variant="default" leftSection={<IconUpload size={18} />} data-disabled={fixed || undefined}>
          {files.length > 1 ? format(nls.count, { count: files.length }) : choose}
        </Button>
        <span className={styles.drop}>{nls.drop}</span>
        {/* The browser's own field is emptied after each choice, so it always says that no file is chosen. */}
        <VisuallyHidden id={`${id}-files`} aria-live="polite">
          {files.length > 0 && withLabel(label, files.map(({ name }) => name).join(", "))}
        </VisuallyHidden>
        {files.length > 0 && (
          <ul className={styles.files}>
            {files.map((file) => (
              <li key={file.name}>
                <span>{file.name}</span>
                <span className={styles.size}>{sizeText(file.size)}</span>
                {!fixed && (
                  <CloseButton
                    aria-label={format(nls.remove, { name: file.name })}
                    onClick={() => {
                      setRefusal("");
                      change(files.filter((other) => other !== file));
                    }}
                  />
                )}
              </li>
            ))}
          </ul>
        )}
        {kept && !files.length && <StoredPicture key={kept} id={kept} name={label} height="6rem" />}
      </div>
    </Input.Wrapper>
  );
});

/** Formats a size, e.g. "5 MB". Banks count in steps of 1000 or 1024: a size that is a whole number in thousands is shown as such. */
function sizeText(bytes: number): string {
  const units = { MB: bytes % 1e6 === 0 ? 1e6 : MB, KB: bytes % 1000 === 0 ? 1000 : KB };
  const unit = bytes >= units.MB ? "MB" : "KB";
  return `${Math.max(0.1, Number((bytes / units[unit]).toFixed(1)))} ${unit}`;
}
