/*
 * Shows the frequently asked questions as a list in which one answer is open at a time. There is
 * nothing to load, so the view model is empty, and the questions appear in the order of the texts.
 */
import { Accordion } from "@mantine/core";
import { screen } from "@/framework/screen";
import { nls as headings } from "../addons.texts";
import { nls } from "./texts";

/**
 * The topic's key identifies its item in the accordion, so adding an entry to the texts is enough
 * to add a question.
 */
export default screen(
  () => ({}),
  () => (
    <Accordion variant="separated">
      {Object.entries(nls).map(([topic, { question, answer }]) => (
        <Accordion.Item key={topic} value={topic}>
          <Accordion.Control>{question}</Accordion.Control>
          <Accordion.Panel>{answer}</Accordion.Panel>
        </Accordion.Item>
      ))}
    </Accordion>
  ),
  { heading: headings.addOnServices.faqHeading },
);
