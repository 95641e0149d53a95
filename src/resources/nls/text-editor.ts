/*
 * Texts for a rich text editor: a label for editing the source, and the names of its formatting
 * and link controls.
 */
import { bundle } from "@/resources/bundle";

/**
 * The external and internal link labels describe opposite states, a new window or the same one, so
 * change them together.
 */
export const nls = bundle("text-editor", {
  source: "Edit the source",
  /** The labels of the editor's buttons. */
  controls: {
    boldControlLabel: "Bold",
    italicControlLabel: "Italic",
    underlineControlLabel: "Underline",
    h2ControlLabel: "Heading",
    h3ControlLabel: "Small heading",
    bulletListControlLabel: "Bulleted list",
    orderedListControlLabel: "Numbered list",
    linkControlLabel: "Link",
    unlinkControlLabel: "Remove link",
    undoControlLabel: "Undo",
    redoControlLabel: "Redo",
    linkEditorInputLabel: "Address of the link",
    linkEditorInputPlaceholder: "https://example.com/",
    linkEditorExternalLink: "Opens in a new window",
    linkEditorInternalLink: "Opens in the same window",
    linkEditorSave: "Save",
  },
});
