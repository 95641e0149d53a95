import type { Asked } from "@/framework/base-models/questions";
import { Question } from "@/framework/elements/api/display/question";
import { LookUp } from "../look-up/look-up";

export default ({ title, text, yes, toLookUp, answer }: Asked) => (
  <Question
    title={title}
    text={text}
    yes={yes}
    more={toLookUp && <LookUp deed={toLookUp} />}
    onYes={() => answer(true)}
    onNo={() => answer(false)}
    onClose={() => {}}
  />
);
