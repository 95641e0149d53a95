/*
 * Shows a category's picture, either the file just chosen or the stored one, and puts the previous
 * picture beside it after a replacement.
 */
import { Group, Text } from "@mantine/core";
import { useEarlier } from "@/framework/elements/api/display/compared";
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import type { SentCategory } from "../goal-categories";
import { nls } from "../goal-category.texts";
import { ChosenPicture } from "../image-upload";

const label = nls.goal.picture;

const kept = (id: string) => <StoredPicture key={id} id={id} name={label} height="6rem" />;

/** The picture of a category. If it's replaced, the review also shows the previous one. */
export function CategoryPicture({ picture, contentId }: Pick<SentCategory, "picture" | "contentId">) {
  const id = contentId?.value;
  const earlier = useEarlier("picture", id, () => id ?? "");
  const present = picture ? <ChosenPicture file={picture} label={label} /> : id && kept(id);
  // Equal ids mean an unchanged picture only if no file was chosen. With a new file, contentId
  // still names the old picture, so the comparison alone would hide the replacement.
  if (!earlier || (!picture && earlier === id)) return present;
  return (
    <Group align="end" gap="xl">
      <div>
        {kept(earlier)}
        <Text size="sm">{nls.goal.formerPicture}</Text>
      </div>
      <div>
        {present}
        <Text size="sm">{nls.goal.newPicture}</Text>
      </div>
    </Group>
  );
}
