import { observable } from "mobx";

export interface Asked {
  /** Tells it from the question before, whose place it takes. */
  id: number;
  title: string;
  text: string;
  /** The word for the user's consent, where the text names one. */
  yes?: string;
  no?: string;
  /** It can't be undone. */
  final?: boolean;
  /** What the bank may have carried out already, by its resource: the user may look it up first. */
  toLookUp?: string;
  /** There is nothing to answer: the user only takes note of it. */
  isNote?: boolean;
  answer(yes: boolean): void;
}

/** What the user is asked by something that isn't a screen. The page shows the first one. */
export const questions = observable.array<Asked>([], { deep: false });

let asked = 0;

export const askUser = (
  title: string,
  text: string,
  more?: Pick<Asked, "yes" | "no" | "final" | "toLookUp" | "isNote">,
): Promise<boolean> =>
  new Promise((resolve) => {
    const question: Asked = {
      id: ++asked,
      title,
      text,
      ...more,
      answer(yes) {
        questions.remove(question);
        resolve(yes);
      },
    };
    questions.push(question);
  });

/** Tells something in a window, which waits until the user has taken note of it. */
export const tellUser = (title: string, text: string): Promise<boolean> => askUser(title, text, { isNote: true });

/** The user has gone elsewhere, where a consent would be taken for something that isn't seen any more. */
export function withdrawQuestions(): void {
  for (const question of questions.slice()) question.answer(false);
}
