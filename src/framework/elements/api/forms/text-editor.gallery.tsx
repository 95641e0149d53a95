/*
 * Exhibits for `TextEditor` and `Markup`. The written and the shown letter share the observable
 * `mail`, so the second follows what is entered in the first. Another exhibit gives `Markup` HTML
 * that doesn't come from the editor.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Markup } from "../display/markup";
import { field } from "../fields/field";
import { type Exhibits, fieldStates } from "../gallery/exhibits";
import { TextEditor } from "./text-editor";

/**
 * Combines a heading, bold text and a list, so that one sample covers several kinds of formatting.
 */
const letter = "<h2>New opening hours</h2><p>From <strong>Monday</strong> on we open at nine:</p><ul><li>Pune</li><li>Kochi</li></ul>";
const mail = observable({ body: letter });
/**
 * Has to be an `observer`: it reads `mail.body` while rendering, and a plain component wouldn't
 * render again when that changes.
 */
const Shown = observer(() => <Markup html={mail.body} />);

/** Markup that an attacker might put into a letter. */
const hostile = `<h3>Dear customer</h3>
  <img src="data:," alt="" onerror="document.title = 'harmed'">
  <p onclick="document.title = 'harmed'">Press here</p>
  <a href="javascript:document.title='harmed'">Your account</a> <a href="https://example.com/">More</a>
  <svg height="20" overflow="visible"><rect x="-3000" y="-3000" width="9000" height="9000" fill="white"></rect></svg>
  <dialog open><h2>Session Expired</h2><a href="https://example.com/">Log in</a></dialog>
  <img src="/logout" alt="">
  <map name="all"><area href="https://example.com/" alt="All" coords="0,0,900,900"></map>
  <div class="m_3d7bc908">Over everything</div>
  <script>document.title = "harmed"</script>
  <form action="https://example.com/"><input name="password"><button>Log in</button></form>
  <iframe srcdoc="<script>parent.document.title = 'harmed'</script>"></iframe>`;

/**
 * `satisfies` checks the exhibits against the type without widening the type of the export.
 */
export default {
  TextEditor: fieldStates<string>((state) => <TextEditor label="Message" height="6rem" {...state} />, "", letter),
  Markup: {
    Written: <TextEditor label="Letter" {...field(mail, "body")} />,
    Shown: <Shown />,
    "From outside": <Markup html={hostile} />,
  },
} satisfies Exhibits;
