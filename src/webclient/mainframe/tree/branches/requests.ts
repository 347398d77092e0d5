/** Requests for branches go out with the forms of the page, and their replies call one of its functions. */
import { tellAround } from '../../../common/dialogs/tell';
import { failureOf } from '../../../common/requests/failureText';
import { copyOfForm } from '../../../common/requests/forms';
import { postIntoFrame } from '../../../common/requests/framePosts';
import type { JovrelTreeNode } from '../node/node';
import type { JovrelTree } from '../widget/tree';

export function setFormField(form: HTMLFormElement, name: string, value: string): void {
  const field = form.elements.namedItem(name);
  if (field instanceof HTMLInputElement) field.value = value;
}

/** Some answers bring the children a moment after they have loaded. In milliseconds. */
const LATEST_REPLY = 1000;

/**
 * Posts the form as it is. Branches that are opened together share a frame, so each request waits for the reply to the
 * one before. Of a node only the latest counts. A branch that didn't come closes, to be asked for when it opens again.
 */
export function postForBranch(tree: JovrelTree, node: JovrelTreeNode, form: HTMLFormElement): void {
  node.hasNewerRequest = true;
  const fail = (message = failureOf()) => {
    if (!isReplyFor(node)) return;
    if (node.state === 1) tree.toggle(node);
    tellAround(message);
  };
  const [frame = '', address = ''] = ['target', 'action'].map((name) => form.getAttribute(name) ?? '');
  const asked = copyOfForm(form);
  const post = () =>
    postIntoFrame(asked, frame, address, {
      subject: node,
      expects: 'change',
      again: post,
      sent() {
        clearTimeout(node.waitForLateReply); // that of the request before
        node.hasNewerRequest = false;
      },
      answered() {
        node.waitForLateReply = window.setTimeout(fail, LATEST_REPLY);
      },
      failed: fail,
    });
  post();
}

/** Whether a reply that comes now is to the latest request for the node's children. */
export function isReplyFor(node: JovrelTreeNode | undefined): node is JovrelTreeNode {
  return node !== undefined && node.full === 0 && !node.hasNewerRequest;
}
