import { observable } from "mobx";

export interface Asked {
  /** Tells the question from the previous one, which it replaces. */
  id: number;
  title: string;
  text: string;
  /** Replaces the usual label of the button that agrees. */
  yes?: string;
  no?: string;
  /** True if it can't be undone. */
  final?: boolean;
  /** The write that the bank may have carried out already, e.g. `POST payments/*`. The user can check its outcome before answering. */
  toLookUp?: string;
  /** True if there is nothing to answer: the user only closes the window. */
  isNote?: boolean;
  answer(yes: boolean): void;
}

/** Questions to the user that don't come from a screen. The page shows the first one. */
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

/** Shows a text in a window. Resolves once the user has closed it. */
export const tellUser = (title: string, text: string): Promise<boolean> => askUser(title, text, { isNote: true });

/** Answers all questions with no. The user has gone elsewhere, and would agree to something that is no longer visible. */
export function withdrawQuestions(): void {
  for (const question of questions.slice()) question.answer(false);
}
