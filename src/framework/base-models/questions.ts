import { observable } from "mobx";

export interface Asked {
  title: string;
  text: string;
  /** The word for the user's consent, where the text names one. */
  yes?: string;
  /** What the bank may have carried out already, by its resource: the user may look it up first. */
  toLookUp?: string;
  answer(yes: boolean): void;
}

/** What the user is asked by something that isn't a screen. The page shows the first one. */
export const questions = observable.array<Asked>([], { deep: false });

export const askUser = (title: string, text: string, more?: Pick<Asked, "yes" | "toLookUp">): Promise<boolean> =>
  new Promise((resolve) => {
    const asked: Asked = {
      title,
      text,
      ...more,
      answer(yes) {
        questions.remove(asked);
        resolve(yes);
      },
    };
    questions.push(asked);
  });

/** The user has gone elsewhere, where a consent would be taken for something that isn't seen any more. */
export function withdrawQuestions(): void {
  for (const asked of questions.slice()) asked.answer(false);
}
