// @ts-check
import { Visitor } from 'vite';

/** @import { ESTree, Plugin } from 'vite' */

/**
 * Phones of 2021 lack part of what classes can do, and what stands in for a private name searches a map at each use. A plain name does,
 * since the compiler has seen that nobody else uses it. It ends with its class, so that a parent and its child may both have it.
 * @type {Plugin}
 */
export const plainNames = {
  name: 'plain-names',
  transform: {
    filter: { id: /\.ts$/, code: /#\w/ },
    handler(_code, _id, { ast, magicString }) {
      if (!ast || !magicString) return null;
      /** @type {{ name: string, own: Set<string> }[]} */
      const classes = [];
      /** @param {ESTree.Class} node */
      const enter = ({ id, start, body }) => {
        const own = body.body.flatMap(member => ('key' in member && member.key.type === 'PrivateIdentifier' ? [member.key.name] : []));
        classes.unshift({ name: id?.name ?? String(start), own: new Set(own) });
      };
      const leave = () => void classes.shift();
      new Visitor({
        ClassDeclaration: enter,
        'ClassDeclaration:exit': leave,
        ClassExpression: enter,
        'ClassExpression:exit': leave,
        PrivateIdentifier({ name, start, end }) {
          magicString.update(start, end, `${name}$${classes.find(({ own }) => own.has(name))?.name}`);
        },
        /**
         * `#name in object` asks for a text.
         * @param {ESTree.BinaryExpression | ESTree.PrivateInExpression} node
         */
        BinaryExpression({ left }) {
          if (left.type === 'PrivateIdentifier') magicString.appendLeft(left.start, "'").appendRight(left.end, "'");
        },
      }).visit(ast);
      return { code: magicString };
    },
  },
};
