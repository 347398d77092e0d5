/** Requests for branches go out with the forms of the page, and their replies call one of its functions. */
import { postIntoFrame } from '../../../common/framePosts';
import type { JovrelTreeNode } from '../node/node';

export function setFormField(form: HTMLFormElement, name: string, value: string): void {
  const field = form.elements.namedItem(name);
  if (field instanceof HTMLInputElement) field.value = value;
}

/**
 * Posts the form as it is. Branches that are opened together share a frame, so each request waits for the reply to the
 * one before. Of a node only the latest counts.
 */
export function postForBranch(node: JovrelTreeNode, form: HTMLFormElement): void {
  node.hasNewerRequest = true;
  postIntoFrame(form, form.getAttribute('target') ?? '', form.getAttribute('action') ?? '', {
    subject: node,
    onSend: () => {
      node.hasNewerRequest = false;
    },
  });
}

/** Whether a reply that comes now is to the latest request for the node's children. */
export function isReplyFor(node: JovrelTreeNode | undefined): node is JovrelTreeNode {
  return node !== undefined && node.full === 0 && !node.hasNewerRequest;
}
