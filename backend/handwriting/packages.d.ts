// What is used of the packages that are installed with the first photo: until then, the compiler can't look into them.

declare module 'onnxruntime-web' {
  export const env: { wasm: { numThreads?: number } }
}

declare module 'paddleocr' {
  interface Picture {
    width: number
    height: number
    data: Uint8Array
  }

  interface ReadText {
    text: string
    box: { x: number; y: number; width: number; height: number }
  }

  export class PaddleOcrService {
    static createInstance(options: {
      ort: typeof import('onnxruntime-web')
      modelPreset: string
      detection: { modelBuffer: ArrayBuffer }
      recognition: { modelBuffer: ArrayBuffer; charactersDictionary: string[] }
    }): Promise<PaddleOcrService>
    recognize(picture: Picture): Promise<ReadText[]>
  }
}
