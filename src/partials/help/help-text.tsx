import { nls } from "./texts";

/** One help page: a paragraph for each line. */
export const HelpText = ({ topic }: { topic: keyof typeof nls }) => nls[topic].split("\n").map((text) => <p key={text}>{text}</p>);
