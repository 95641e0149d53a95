import type { Asked } from "@/framework/base-models/questions";
import { Question } from "@/framework/elements/api/display/question";

export default ({ title, text, yes, answer }: Asked) => (
  <Question title={title} text={text} yes={yes} onYes={() => answer(true)} onNo={() => answer(false)} onClose={() => {}} />
);
