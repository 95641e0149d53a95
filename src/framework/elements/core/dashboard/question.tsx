import type { Asked } from "@/base-models/questions";
import { Note, Question } from "@/framework/elements/api/display/question";
import LookUp from "../look-up/look-up";

export default ({ title, text, yes, no, final, toLookUp, isNote, answer }: Asked) =>
  isNote ? (
    <Note title={title} onClose={() => answer(true)}>
      {text}
    </Note>
  ) : (
    <Question
      title={title}
      text={text}
      yes={yes}
      no={no}
      final={final}
      more={toLookUp && <LookUp deed={toLookUp} />}
      onYes={() => answer(true)}
      onNo={() => answer(false)}
      onClose={() => {}}
    />
  );
