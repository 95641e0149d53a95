import { getValidator } from "@/base-models/validations";
import { nls } from "@/resources/nls/comment-box";
import type { FieldProps } from "./field-state";
import { TextArea } from "./text-area";

/** A field for a comment, with the maximum length that the bank allows. */
export function CommentBox({ required, ...props }: Omit<FieldProps<string>, "validator">) {
  const length = getValidator("COMMENTS").find((rule) => rule.type === "length");
  return (
    <TextArea
      {...props}
      required={required === true ? nls.commentRequired : required}
      validator="COMMENTS"
      maxLength={length?.options?.max}
    />
  );
}
