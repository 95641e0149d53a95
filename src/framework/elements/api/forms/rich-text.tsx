/*
 * Edits formatted text that a form field holds as HTML markup. The editor reports each edit to the
 * field, and an effect brings values that were set elsewhere back into the editor. `written` holds
 * the markup that both sides last agreed on, which keeps the two directions from triggering each
 * other. A toolbar button opens the markup in a window, and what is saved there reaches the editor
 * through the field.
 */
import { Input } from "@mantine/core";
import { Link, RichTextEditor } from "@mantine/tiptap";
import { IconCode } from "@tabler/icons-react";
import { type Editor, useEditor } from "@tiptap/react";
import StarterKit from "@tiptap/starter-kit";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/text-editor";
import { Modal } from "../display/modal";
import { field } from "../fields/field";
import { TextArea } from "../fields/text-area";
import { useField } from "../fields/use-field";
import { FormPage } from "./form-page";
import styles from "./rich-text.module.css";
import type { TextEditorProps } from "./text-editor";

/**
 * The kit's own link extension is turned off because `Link` takes its place; both together would
 * register the same extension twice.
 */
const extensions = [StarterKit.configure({ link: false }), Link];
/**
 * Passed to the editor for the style element it inserts, which a content security policy with
 * nonces would otherwise block.
 */
const injectNonce = document.querySelector<HTMLMetaElement>("meta[property=style-nonce]")?.nonce;

/**
 * An empty editor still yields markup such as `<p></p>`, so it is turned into "" for the field to
 * count as empty. Non-breaking spaces become plain ones: `a&nbsp;b` is stored as `a b`.
 */
const markupOf = (editor: Editor) => (editor.isEmpty ? "" : editor.getHTML().replace(/&nbsp;|\u00a0/g, " "));

/** The editor itself, which is loaded only if a user writes. */
export default observer((props: TextEditorProps) => {
  const { value, change, control } = useField<string>(props);
  // A draft of the markup while the window is open, otherwise null. Being a copy, it can be
  // dropped without touching the field.
  const [source, setSource] = useState<{ markup: string } | null>(null);
  const { id, error, description, labelProps, inputWrapperOrder } = control;
  const frame = `${id}-frame`; // the field's own ID belongs to the text, which gets the focus
  const fixed = props.disabled || props.readOnly;
  // The IDs follow the pattern by which `Input.Wrapper` derives them from its own ID. If there is
  // neither an error nor a description, this is "" and the attribute is left out.
  const said = [error && `${frame}-error`, description && `${frame}-description`].filter(Boolean).join(" ");
  const written = useRef(value);
  const editor = useEditor({
    extensions,
    injectNonce,
    content: value,
    editable: !fixed,
    shouldRerenderOnTransaction: true, // so that the buttons show the format at the cursor
    editorProps: {
      attributes: {
        id,
        role: "textbox",
        "aria-multiline": "true",
        "aria-labelledby": `${frame}-label`,
        "aria-invalid": String(!!error),
        ...(said && { "aria-describedby": said }),
        ...(props.required && { "aria-required": "true" }),
        ...(fixed && { "aria-readonly": "true" }),
      },
    },
    onUpdate({ editor }) {
      // Set before the field changes, so that the effect below recognises the value as the
      // editor's own and doesn't load it again, which would disturb the cursor.
      written.current = markupOf(editor);
      change(written.current);
    },
    onBlur: control.onBlur,
  });
  useEffect(() => {
    if (value === written.current) return;
    written.current = value;
    // Loads a value from outside, e.g. after a form was cleared. Without `emitUpdate: false`, this
    // would be reported to the field as if the user had typed it.
    editor.commands.setContent(value ?? "", { emitUpdate: false });
  }, [editor, value]);

  return (
    <Input.Wrapper id={frame} label={props.label} {...{ labelProps, description, error, inputWrapperOrder }} size="md" labelElement="div">
      <RichTextEditor
        editor={editor}
        labels={nls.controls}
        className={styles.editor}
        data-wrong={!!error || undefined}
        data-fixed={fixed || undefined}
      >
        {!fixed && (
          <RichTextEditor.Toolbar>
            <RichTextEditor.ControlsGroup>
              <RichTextEditor.Bold />
              <RichTextEditor.Italic />
              <RichTextEditor.Underline />
            </RichTextEditor.ControlsGroup>
            <RichTextEditor.ControlsGroup>
              <RichTextEditor.H2 />
              <RichTextEditor.H3 />
              <RichTextEditor.BulletList />
              <RichTextEditor.OrderedList />
            </RichTextEditor.ControlsGroup>
            <RichTextEditor.ControlsGroup>
              <RichTextEditor.Link />
              <RichTextEditor.Unlink />
            </RichTextEditor.ControlsGroup>
            <RichTextEditor.ControlsGroup>
              <RichTextEditor.Undo />
              <RichTextEditor.Redo />
              <RichTextEditor.Control
                aria-label={nls.source}
                title={nls.source}
                onClick={() => setSource(observable({ markup: value ?? "" }))}
              >
                <IconCode size={16} />
              </RichTextEditor.Control>
            </RichTextEditor.ControlsGroup>
          </RichTextEditor.Toolbar>
        )}
        <RichTextEditor.Content mih={props.height ?? "10rem"} />
      </RichTextEditor>
      {source && (
        <Modal title={nls.source} size="lg" onClose={() => setSource(null)}>
          <FormPage
            sendsNothing
            submit={generic.common.save}
            onCancel={() => setSource(null)}
            onSubmit={() => {
              // `written` is left alone here, so the effect sees a different value and loads the
              // saved markup into the editor.
              change(source.markup);
              setSource(null);
            }}
          >
            <TextArea label={props.label} rows={10} {...field(source, "markup")} />
          </FormPage>
        </Modal>
      )}
    </Input.Wrapper>
  );
});
